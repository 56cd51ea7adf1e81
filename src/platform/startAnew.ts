import { GameGlobal } from '#launch/GameGlobal';
import { reloadPage } from '#launch/reloadPage';

/** Only some mini-game platforms have one. */
function miniRestart(): (() => void) | undefined {
  const { swan } = GameGlobal;
  return swan?.restartMiniProgram?.bind(swan, {}) ?? swan?.restartMiniProgramSync?.bind(swan);
}

export const canStartAnew = () => !GameGlobal.onMiniGame || !!miniRestart();

/** Loads the program anew, if that can be done now. */
export function startAnew(): boolean {
  if (!GameGlobal.onMiniGame) return reloadPage();
  const restart = miniRestart();
  restart?.();
  return !!restart;
}

/** The same, for whoever must not go on meanwhile. Ends only where there can be no new start. */
export async function awaitNewStart(): Promise<void> {
  if (startAnew()) await new Promise(() => {});
}
