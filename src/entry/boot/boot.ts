// The page's first script. It is built as ES5 and runs before any polyfill: what it imports uses no newer built-in.
import { inAppShell } from '#launch/appShell';
import { deployment } from '#launch/deployment';
import type { LaunchVars } from '#launch/LaunchVars';
import { reloadPage } from '#launch/reloadPage';
import { openPage } from '../openPage';
import { showPageNotice } from '../pageNotice';
import { keepFocus } from './keepFocus';
import { chooseRoad, completeLaunch, type PageFacts, type Road, retryQuery, scriptSource } from './launch';
import { type Arrival, loadLib, loadScripts, type ScriptSet } from './scripts';

/** What the boot script hands to the client. */
export interface Boot {
  readonly vars: LaunchVars;
  readonly gameFile: string;
  loadGame(query: string, arrival: Arrival): void;
}

declare global {
  /** The page's probe leaves it, if the browser knows the language of the current scripts. */
  var readsCurrent: boolean | undefined;
  /** The client's script publishes it, if the browser understands that. */
  var startClient: ((boot: Boot) => Promise<void>) | undefined;
}

const facts: PageFacts = {
  search: location.search,
  userAgent: navigator.userAgent,
  root: location.href.replace(/[?#].*/, '').replace(/[^/]*$/, ''),
  readsCurrent: Boolean(globalThis.readsCurrent),
};

function writtenIn<T>(id: string): T | undefined {
  const text = (document.getElementById(id) as HTMLScriptElement | null)?.text ?? '';
  return /\S/.test(text) ? JSON.parse(text) : undefined;
}

const scriptsOf = (road: Road) => writtenIn<Record<Road, ScriptSet>>('scripts')![road];

const offerReload = (text = '加载失败，请检查网络后重试') =>
  showPageNotice(text, [{ label: '重 试', run: reloadPage }]);

/** Offers a new start when the scripts are lost, and also while they are late: they may still come. */
function orReload(loaded: () => void): Arrival {
  let close = () => {};
  return {
    loaded() {
      close();
      loaded();
    },
    late() {
      close();
      close = offerReload('网络不稳定，请检查网络后重试');
    },
    lost() {
      close();
      offerReload();
    },
  };
}

function showDownload(vars: LaunchVars): void {
  const { client, isModule } = scriptsOf('download');
  loadScripts(
    client,
    isModule,
    scriptSource(vars),
    orReload(() => {}),
  );
}

/** A start that fails is tried once more, as for an older browser. Then only the download is left. Developers see the fault. */
function failed(vars: LaunchVars, fault: unknown): void {
  if (Number(vars.debug) > 0) throw fault;
  console.error(fault);
  const query = retryQuery(location.search);
  if (query) location.search = query;
  else showDownload(vars);
}

function loadClient(vars: LaunchVars, { client, game, isModule }: ScriptSet): void {
  const source = scriptSource(vars);
  const boot: Boot = {
    vars,
    gameFile: game[game.length - 1]!,
    loadGame: (query, arrival) => loadScripts(game, isModule, { root: source.root, query }, arrival),
  };
  const loaded = () => {
    if (globalThis.startClient) globalThis.startClient(boot).then(undefined, fault => failed(vars, fault));
    else failed(vars, new Error('The browser cannot run the client'));
  };
  // The shell's reporter must be there before the client, which starts it. The game does without one too.
  if (inAppShell() && deployment.analytics.script) loadLib(deployment.analytics.script);
  loadScripts(client, isModule, source, orReload(loaded));
}

/** What hosts, and the client, call on the page. */
function publish(): void {
  const page = globalThis as Record<string, unknown>;
  page.loadLib = loadLib;
  page.pay = openPage;
  page.wqcallUrl ??= openPage;
  page.removeprogressBg = () => {
    const opening = document.getElementById('opening');
    opening?.parentNode?.removeChild(opening);
  };
  // App shells turn the device by it.
  page.screenOrientation = 'portrait';
}

/** A host's own scripts may want to know what the browser can do. */
function publishRoad(road: Road): void {
  const page = globalThis as Record<string, unknown>;
  page.supportH5 = road !== 'download';
  page.isModern = road === 'current';
}

function open(): void {
  publish();
  const vars = completeLaunch(globalThis.h5vars ?? writtenIn('launch'), facts);
  globalThis.h5vars = vars;
  const road = chooseRoad(vars, facts);
  publishRoad(road);
  if (road === 'download') return void showDownload(vars);
  if (road === 'legacy') vars.isLegacy = true;
  keepFocus(document.getElementById('stage')!);
  loadClient(vars, scriptsOf(road));
}

try {
  open();
} catch (fault) {
  offerReload();
  throw fault;
}
