import { inAppShell } from '#launch/appShell';
import { GameParams } from '#launch/GameParams';

/** 0 a page or mini-game, 1 the app shell on Android, 2 the app shell elsewhere. */
function clientKind(): number {
  if (!inAppShell()) return 0;
  return GameParams.onAndroid ? 1 : 2;
}

/** What tells the game server who wants to play. The login server gave it. */
export function credentials() {
  const { serverId, userName, time, sign, args: extraData } = GameParams;
  return { serverId, userName, time, sign, extraData, source: clientKind() };
}
