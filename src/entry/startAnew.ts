import { Handler, whenSilent } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { LOST } from './alerts';

export function startAnew(): void {
  if (GameGlobal.onMiniGame) GameGlobal.swan?.restartMiniProgram?.({});
  else location.reload();
}

/** Waits for code, which cannot be asked for twice. While nothing comes, the player may start anew; it may still come. */
export async function orStartAnew<T>(code: Promise<T>): Promise<T> {
  const again = new Handler(null, startAnew, ['重 试']);
  const rest = whenSilent(() => GameGlobal.showAlert(LOST, again));
  try {
    return await code;
  } finally {
    rest();
    GameGlobal.hideAlert(again);
  }
}
