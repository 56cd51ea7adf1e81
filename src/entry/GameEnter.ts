import { browser, showStatistics, textDefaults } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import type { LaunchVars } from '#launch/LaunchVars';
import { MainVersion } from '#launch/MainVersion';
import { AppAdpter } from '#platform/AppAdpter';
import type { Host } from '#platform/Host';
import { WXAdpter } from '#platform/WXAdpter';
import { followFaults } from './followFaults';
import { followFullScreen } from './followFullScreen';
import { Main } from './Main';
import { openQuestions } from './Questions';
import { readDesktop } from './readDesktop';
import { readWindow } from './readWindow';
import { startReporter } from './reports';

export interface EnterOptions {
  vars: LaunchVars;
  host: Host;
  /** Puts the engine on the host's screen. */
  openStage: () => Promise<void>;
  /** Brings the game's code, which publishes its main class. */
  importGame: () => Promise<unknown>;
}

/** What hosts, and code outside the client, call on the page. */
function publish(): void {
  Object.assign(globalThis, {
    MainVersion,
    WXAdpter,
    wqlogin: AppAdpter.wqlogin,
    wqlogout: AppAdpter.wqlogout,
  });
}

/** Starts the login client. Fails when the stage cannot be opened. */
export async function enter({ vars, host, openStage, importGame }: EnterOptions): Promise<void> {
  openQuestions();
  GameGlobal.writeLog = step => void globalThis.performance?.mark?.(`step ${step}`);
  publish();
  startReporter();
  GameParams.initParams(vars);
  const hasWholeWindow = readWindow();
  readDesktop(vars);
  GameGlobal.writeLog(1);
  textDefaults.font = 'KaiTi';
  await openStage();
  followFaults();
  if (browser.mobile && !hasWholeWindow) followFullScreen();
  if (browser.query.has('debug')) showStatistics();
  GameGlobal.writeLog(6);
  new Main(host, importGame).start();
}
