import { Handler, whenSilent } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { LOST } from './alerts';
import { hidePrompt } from './Prompt';

export function startAnew(): void {
  if (GameGlobal.onMiniGame) GameGlobal.swan?.restartMiniProgram?.({});
  else location.reload();
}

/** Waits for code, which cannot be asked for twice. While nothing comes, the player may start anew; it may still come. */
export async function orStartAnew<T>(code: Promise<T>): Promise<T> {
  let isAsked = false;
  const rest = whenSilent(() => {
    isAsked = true;
    GameGlobal.showAlert(LOST, new Handler(null, startAnew, ['重 试']));
  });
  try {
    return await code;
  } finally {
    rest();
    if (isAsked) hidePrompt(LOST);
  }
}
