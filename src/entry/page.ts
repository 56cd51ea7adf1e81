import { inAppShell } from '#launch/appShell';
import { deployment } from '#launch/deployment';
import type { LaunchVars } from '#launch/LaunchVars';
import { chooseRoad, completeLaunch, type Road } from './boot';
import { keepFocus } from './keepFocus';
import { loadScript } from './loadScript';
import { openPage } from './openPage';
import { showPageNotice } from './pageNotice';

/** Stands in the address after a start that failed. */
const RETRY = 'wqreload';

const facts = { search: location.search, userAgent: navigator.userAgent, root: new URL('.', location.href).href };

/** Launch values come from a script of the page, or from the text that its server writes into it. */
function givenLaunch(): LaunchVars | undefined {
  const text = document.getElementById('launch')?.textContent?.trim();
  return globalThis.h5vars ?? (text ? JSON.parse(text) : undefined);
}

/** The shell's reporter must be there before the client, which starts it. The game does without one too. */
async function loadReporter(): Promise<void> {
  const { script } = deployment.analytics;
  if (inAppShell() && script) await loadScript(script).catch(fault => console.warn(fault));
}

async function showDownload(vars: LaunchVars): Promise<void> {
  const { showDownloadPage } = await import('./pages/downloadPage');
  showDownloadPage(vars);
}

/**
 * A start that fails is tried once more with less of the graphics driver. After that only the download is left.
 * Developers see the fault.
 */
function failed(vars: LaunchVars, fault: unknown): void {
  if (Number(vars.debug) > 0) throw fault;
  console.error(fault);
  const query = new URLSearchParams(location.search);
  if (query.has(RETRY)) return void showDownload(vars);
  const firsts = [...new Set(query.keys())].map(name => [name, query.get(name)!]);
  location.search = new URLSearchParams([...firsts, [RETRY, '1']]).toString();
}

async function startClient(vars: LaunchVars, road: Road): Promise<void> {
  await loadReporter();
  const { enter } = await import('./GameEnter');
  // biome-ignore lint/style/noRestrictedImports: the game is a file of its own, loaded behind the login pages
  const importGame = () => import('#game/index');
  await enter({ vars, careful: road === 'careful', importGame }).catch(fault => failed(vars, fault));
}

async function open(): Promise<void> {
  Object.assign(globalThis, {
    loadLib: loadScript,
    pay: openPage,
    wqcallUrl: globalThis.wqcallUrl ?? openPage,
    removeprogressBg: () => document.getElementById('opening')?.remove(),
    /** App shells turn the device by it. */
    screenOrientation: 'portrait',
  });
  keepFocus(document.getElementById('stage')!);
  const vars = completeLaunch(givenLaunch(), facts);
  globalThis.h5vars = vars;
  const road = chooseRoad(vars, facts);
  await (road === 'download' ? showDownload(vars) : startClient(vars, road));
}

open().catch(fault => {
  console.error(fault);
  // The browser is too old for the code.
  if (fault instanceof SyntaxError && globalThis.h5vars) return showDownload(globalThis.h5vars);
  return showPageNotice('加载失败，请检查网络后重试', [{ label: '重 试', run: () => location.reload() }]);
});
