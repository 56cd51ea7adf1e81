import { deployment } from '#launch/deployment';
import type { LaunchVars } from '#launch/LaunchVars';
import { openPage } from '../openPage';

declare global {
  /** Host pages may clear away their own parts. */
  var removeAllDiv: (() => void) | undefined;
}

/** The picture at its own size, a little above the middle; smaller on narrow screens. */
const PLACE = `
  position: fixed; left: 50%; top: 50%; width: min(521px, 94vw); transform: translate(-50%, -61%); display: block;
  color: #e9cd8b; text-align: center; cursor: pointer;
`;

const SHOWN = 2;
const CLICKED = 3;

/** Tells the login server what a new account sees. Nobody waits for the answer. */
function report(actionType: number, { loginUrl, isCreate, platid, serverId, userName }: LaunchVars): void {
  if (!(Number(isCreate) > 0)) return;
  const fields = { actionType, pid: platid, sid: serverId, uid: userName };
  const query = new URLSearchParams(Object.entries(fields).map(([name, value]) => [name, String(value ?? '')]));
  fetch(`${loginUrl}gameDataLog.php?${query}`, { mode: 'no-cors', keepalive: true }).catch(fault =>
    console.warn(fault),
  );
}

/** Takes the game's place in a browser that cannot run it, and offers the portal's own client. */
export function showDownloadPage(vars: LaunchVars): void {
  const { platform = '', cdnPath = '' } = vars;
  const { downloads } = deployment.pages;
  const address = Object.hasOwn(downloads, platform) ? downloads[platform] : undefined;
  const picture = document.createElement('img');
  picture.style.cssText = PLACE;
  picture.alt = address ? '当前浏览器无法运行游戏，点击下载客户端' : '当前浏览器无法运行游戏，请更换或升级浏览器';
  picture.src = `${cdnPath}login/res/${address ? 'micro' : 'nomicro'}.png`;
  picture.onclick = () => {
    if (address) openPage(address);
    report(CLICKED, vars);
  };
  document.getElementById('opening')?.remove();
  document.body.style.setProperty('--backdrop', `url("${cdnPath}login/res/bg.jpg")`);
  document.body.append(picture);
  globalThis.removeAllDiv?.();
  report(SHOWN, vars);
}
