import { GameGlobal } from '#launch/GameGlobal';
import { reloadPage } from '#launch/reloadPage';

/** Starts the page anew, which leads back to the login, as soon as there is a network. A mini-game has no page and is left, if the platform can. */
export function leaveGame(): void {
  if (GameGlobal.onMiniGame) GameGlobal.swan?.exitMiniProgram?.({});
  else if (!reloadPage()) globalThis.addEventListener?.('online', leaveGame, { once: true });
}
