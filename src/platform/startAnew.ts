import { GameGlobal } from '#launch/GameGlobal';
import { reloadPage } from '#launch/reloadPage';

function restartMiniGame(): boolean {
  const { swan } = GameGlobal;
  if (swan?.restartMiniProgram) swan.restartMiniProgram({});
  else if (swan?.restartMiniProgramSync) swan.restartMiniProgramSync();
  else return false;
  return true;
}

/** Only some mini-games cannot be loaded anew. */
export function canStartAnew(): boolean {
  const { onMiniGame, swan } = GameGlobal;
  return !onMiniGame || !!(swan?.restartMiniProgram ?? swan?.restartMiniProgramSync);
}

/** Loads the program anew, if that can be done now. */
export const startAnew = () => (GameGlobal.onMiniGame ? restartMiniGame() : reloadPage());

/** The same, for whoever must not go on meanwhile. Ends only where there can be no new start. */
export async function awaitNewStart(): Promise<void> {
  if (startAnew()) await new Promise(() => {});
}
