import { GameGlobal } from '#launch/GameGlobal';
import { startAnew } from '#platform/startAnew';

/** Starts the program anew, as soon as there is a network. */
export function beginAnew(): void {
  if (!startAnew()) globalThis.addEventListener?.('online', beginAnew, { once: true });
}

/** Starts the page anew, which leads back to the login. A mini-game has no page and is left, if the platform can. */
export function leaveGame(): void {
  if (GameGlobal.onMiniGame) GameGlobal.swan?.exitMiniProgram?.({});
  else beginAnew();
}
