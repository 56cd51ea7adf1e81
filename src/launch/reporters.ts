/** The player as the publisher's channel knows them. */
export interface ChannelUser {
  openId?: string;
  accountId?: string;
  account?: string;
  loginType?: string;
  token?: string;
}

/** A step of the start, as the channel logs it. */
export interface ChannelLog {
  eventId: string;
  subEventId: string;
  logLevel: string;
  logContent: string;
  accountId: string;
}

/** What the publisher's channel puts on the pages and mini-games that it hosts. */
export interface ChannelSdk {
  channel?: string;
  userInfo?: ChannelUser;
  login?(answers: { success(reply: { data: ChannelUser }): void; fail(failure: unknown): void }): void;
  log?(record: ChannelLog): void;
  setShare?(entry: { title: string; imageUrl: string; imageId: string; query: string }): void;
}

/** What a deployment may put on the page to count events. */
export interface AnalyticsReporter {
  start?(settings: object): void;
  track?(event: string, properties: object): void;
  login?(accountId: string): void;
  /** Properties of the player that keep their first value. */
  setOnce?(properties: object): void;
}

/** Counts the players of a mini-game. */
export interface PlayerCounter {
  start(): void;
  identify(player: { name: string; version: number; openid: string; syncAttribution: boolean }): void;
}

declare global {
  var sdk: ChannelSdk | undefined;
  var analytics: AnalyticsReporter | undefined;
  /** Mini-game hosts bring the class, the login makes the counter. */
  var PlayerAnalytics: (new (settings: object) => PlayerCounter) | undefined;
  var playerAnalytics: PlayerCounter | undefined;
  /** Finds out which advertisement has brought the player. */
  var attribution: { init(key: string, userName: string, options: object): void } | undefined;
}

/** Tells the channel how far the start is. */
export function logToChannel(eventId: string, logContent: string): void {
  const { sdk } = globalThis;
  sdk?.log?.({ eventId, subEventId: '0', logLevel: 'd', logContent, accountId: String(sdk.userInfo?.accountId ?? '') });
}
