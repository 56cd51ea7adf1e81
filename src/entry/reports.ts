/*
 * Passes the client's start, the arrival at the home page and the player's identity to an
 * analytics object on the page. That object may be absent, so calls to it are optional and then do
 * nothing. Starting it needs an app shell and an app id, while the later steps do not check for
 * either.
 */
import { clock } from '#engine';
import { inAppShell } from '#launch/appShell';
import { deployment } from '#launch/deployment';
import { GameParams } from '#launch/GameParams';
import { logToChannel } from '#launch/reporters';
import { WXAdpter } from '#platform/WXAdpter';

const HOUR_MS = 3_600_000;
/** The reporter counts in the time of the servers. */
const TIME_ZONE = 8;

/** Counting begins with the client itself. */
export function startReporter(): void {
  const { appId, server } = deployment.analytics;
  if (!inAppShell() || !appId) return;
  globalThis.analytics?.start?.({
    appId,
    server,
    batch: false,
    log: true,
    autoTrack: { pageShow: false, share: true },
  });
  globalThis.analytics?.track?.('Loading_start', {});
}

/**
 * The channel's log is written whether or not there is an analytics object.
 */
export function trackHomepage(): void {
  globalThis.analytics?.track?.('Game_homepage', {});
  logToChannel('110001::GAME_CLIENT_SDK_ACTIVATE', '游戏首包加载结束');
}

/** Tells the reporter who plays, where a channel knows the player. */
export function identifyPlayer(): void {
  const { sdk, analytics } = globalThis;
  const player = WXAdpter.userData;
  // `setOnce` is tested here because it is called without a check below.
  if (!sdk || !player || !analytics?.setOnce) return;
  // `toISOString` writes UTC, so the instant itself is shifted by eight hours first: 20:30 UTC is
  // written as 04:30 of the next day. The `T` and `Z` are then taken out, as the text is no longer
  // UTC.
  const now = new Date(clock.now() + TIME_ZONE * HOUR_MS).toISOString().replace('T', ' ').replace('Z', '');
  analytics.login?.(String(player.accountId ?? ''));
  analytics.setOnce({
    first_login: now,
    server_register_time: now,
    openid: String(player.openId ?? ''),
    register_server: String(GameParams.serverId),
    user_current_platform: String(sdk.channel ?? ''),
  });
}
