// Takes the game's place in a browser that cannot run it, and offers the portal's own client. Built as ES5, without polyfills.
import { deployment } from '#launch/deployment';
import type { LaunchVars } from '#launch/LaunchVars';
import { openPage } from '../openPage';

declare global {
  /** Host pages may clear away their own parts. */
  var removeAllDiv: (() => void) | undefined;
}

/** The picture at its own size, a little above the middle; smaller on narrow screens. */
const PLACE = `
  position: absolute; left: 0; right: 0; top: 50%; width: 521px; max-width: 94%; margin: -260px auto 0; display: block;
  color: #e9cd8b; text-align: center; cursor: pointer;
`;
/** In a lower window its top would be cut off. */
const LEAST_HEIGHT = 520;
const LOW_PLACE = 'top: 3%; margin-top: 0; width: auto; max-height: 94%;';

const SHOWN = 2;
const CLICKED = 3;

const encoded = (value: string | number = '') => encodeURIComponent(value);

/** Tells the login server what a new account sees. Nobody waits for the answer. */
function report(actionType: number, { loginUrl, isCreate, platid, serverId, userName }: LaunchVars): void {
  if (!(Number(isCreate) > 0) || !globalThis.XMLHttpRequest) return;
  const query = `actionType=${actionType}&pid=${encoded(platid)}&sid=${encoded(serverId)}&uid=${encoded(userName)}`;
  const request = new XMLHttpRequest();
  try {
    request.open('GET', `${loginUrl}gameDataLog.php?${query}`);
    request.send();
  } catch {
    // The oldest browsers ask no other host.
  }
}

function showDownloadPage(vars: LaunchVars): void {
  const { platform = '', cdnPath = '' } = vars;
  const entry: unknown = deployment.pages.downloads[platform];
  const address = typeof entry === 'string' ? entry : '';
  const picture = document.createElement('img');
  picture.style.cssText = PLACE + (document.documentElement.clientHeight < LEAST_HEIGHT ? LOW_PLACE : '');
  picture.alt = address ? '当前浏览器无法运行游戏，点击下载客户端' : '当前浏览器无法运行游戏，请更换或升级浏览器';
  picture.src = `${cdnPath}login/res/${address ? 'micro' : 'nomicro'}.png`;
  picture.onclick = () => {
    if (address) openPage(address);
    report(CLICKED, vars);
  };
  globalThis.removeprogressBg?.();
  document.body.style.setProperty?.('--backdrop', `url("${cdnPath}login/res/bg.jpg")`, '');
  document.body.appendChild(picture);
  globalThis.removeAllDiv?.();
  report(SHOWN, vars);
}

showDownloadPage(globalThis.h5vars ?? {});
