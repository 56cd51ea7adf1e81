/*
 * Starts the host's player counter and later gives it the account, passing the counter along in a
 * global. Identifying may come without a start: the missing counter is then skipped.
 */
import { deployment } from '#launch/deployment';
import { GameParams } from '#launch/GameParams';
import type { ChannelUser } from '#launch/reporters';

/** Begins to count a mini-game's player, where the host brings a counter. */
export function startCounting({ openId = '' }: ChannelUser, isTrial: boolean): void {
  const { PlayerAnalytics } = globalThis;
  const accessToken = deployment.analytics.userToken;
  // Without the host's class or a token the global counter stays unset.
  if (!PlayerAnalytics || !accessToken) return;
  globalThis.playerAnalytics = new PlayerAnalytics({
    accessToken,
    clientId: String(openId),
    autoTrack: { appLaunch: true, appShow: true, appHide: true },
    debugMode: isTrial ? 'debug' : 'none',
  });
  globalThis.playerAnalytics.start();
}

/** Tells the host's reporters which account the player has. */
export function identifyAccount({ accountId = '', openId = '' }: ChannelUser = {}): void {
  const { attributionKey } = deployment.analytics;
  // Attribution depends on its own key alone, not on the counter.
  if (attributionKey) globalThis.attribution?.init(attributionKey, GameParams.userName, {});
  // The version must be a number: "12.5" gives 12, an empty text 0.
  globalThis.playerAnalytics?.identify({
    name: String(accountId),
    version: Number.parseInt(GameParams.version, 10) || 0,
    openid: String(openId),
    syncAttribution: false,
  });
}
