import { browser, showStatistics } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import type { LaunchVars } from '#launch/LaunchVars';
import { MainVersion } from '#launch/MainVersion';
import { AppAdpter } from '#platform/AppAdpter';
import { chooseHost } from '#platform/chooseHost';
import { WXAdpter } from '#platform/WXAdpter';
import { showAlert } from './alerts';
import { followFaults } from './followFaults';
import { followFullScreen } from './followFullScreen';
import { Main } from './Main';
import { openStage } from './openStage';
import { showPrompt } from './Prompt';
import { readWindow } from './readWindow';
import { startReporter } from './reports';

export interface EnterOptions {
  vars: LaunchVars;
  /** Asks less of the graphics driver, after a start that failed. */
  careful: boolean;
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
    showPromptGlobal: showPrompt,
  });
}

/** Starts the login client. Fails when the stage cannot be opened. */
export async function enter({ vars, careful, importGame }: EnterOptions): Promise<void> {
  GameGlobal.showAlert = showAlert;
  GameGlobal.writeLog = step => void globalThis.performance?.mark?.(`step ${step}`);
  publish();
  startReporter();
  GameParams.initParams(vars);
  const hasWholeWindow = readWindow();
  GameGlobal.writeLog(1);
  await openStage(careful);
  followFaults();
  if (browser.mobile && !hasWholeWindow) followFullScreen();
  if (browser.query.has('debug')) showStatistics();
  GameGlobal.writeLog(6);
  new Main(chooseHost(), importGame).start();
}
