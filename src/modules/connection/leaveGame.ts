import { GameGlobal } from '#launch/GameGlobal';

/** Starts the page anew, which leads back to the login. A mini-game has no page and is left, if the platform can. */
export function leaveGame(): void {
  if (GameGlobal.onMiniGame) GameGlobal.swan?.exitMiniProgram?.({});
  else globalThis.location?.reload();
}
