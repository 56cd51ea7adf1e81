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

/** An order as the channel takes it, with whatever else the platform wants to know. */
export interface ChannelPayment {
  [field: string]: unknown;
  success(result: unknown): void;
  /** The code is "cancel" when the player has thought better of it. */
  fail(failure: { code?: string; message?: string }): void;
  complete(): void;
}

/** A button of the platform that lies over the game and leads to the customer service. */
export interface ContactButton {
  show(): void;
  hide(): void;
  destroy(): void;
  onTap(listener: () => void): void;
}

/** What the publisher's channel puts on the pages and mini-games that it hosts. */
export interface ChannelSdk {
  appId?: string;
  appName?: string;
  channel?: string;
  mainChannel?: string;
  secondChannel?: string;
  userInfo?: ChannelUser;
  login?(answers: { success(reply: { data: ChannelUser }): void; fail(failure: unknown): void }): void;
  log?(record: ChannelLog): void;
  setShare?(entry: { title: string; imageUrl: string; imageId: string; query: string }): void;
  register?(account: { accountId: string; extendParams: object }): void;
  uploadRoleInfo?(role: Readonly<Record<string, string>>): void;
  reportPay?(payment: object): void;
  logout?(): void;
  /** `modes` names who takes the money on each system. */
  payment?(payment: ChannelPayment, modes?: Readonly<Record<string, string>>): void;
  modal?: { message(text: string): void };
  share?(entry: { title: string; imageUrl: string; imageUrlId: string; query: string }): void;
  createContactButton?(look: { type: string; image: string; style: object }): ContactButton;
  service?(request: object): void;
  openCustomerServiceConversation?(request: { type: number }): void;
  survey?(request: { [field: string]: unknown; fail(failure: { code?: string; message?: string }): unknown }): void;
}

/** What a deployment may put on the page to count events. */
export interface AnalyticsReporter {
  start?(settings: object): void;
  track?(event: string, properties: object): void;
  login?(accountId: string): void;
  /** Properties of the player that keep their first value. */
  setOnce?(properties: object): void;
  setUserProperties?(properties: object): void;
  /** Properties that go with every event from now on. */
  setSuperProperties?(properties: object): void;
}

/** Counts the players of a mini-game. */
export interface PlayerCounter {
  start(): void;
  identify(player: { name: string; version: number; openid: string; syncAttribution: boolean }): void;
  registerEvent?(): void;
  payEvent?(fen: number, currency: string, orderId: string, productName: string, payType: string): void;
  track?(event: string, properties: object): void;
}

/** Finds out which advertisement has brought a mini-game's player, and what he has been worth. */
export interface Attribution {
  init(key: string, userName: string, options: object): void;
  loggedIn?(userName: string, options: object): void;
  register?(userName: string): void;
  payment?(orderId: string, money: number, currency: string, payType: string, options: object): void;
}

/** A function of the page that is told of the role. */
type PageReport = ((record: object) => void) | undefined;

declare global {
  var sdk: ChannelSdk | undefined;
  var analytics: AnalyticsReporter | undefined;
  /** Mini-game hosts bring the class, the login makes the counter. */
  var PlayerAnalytics: (new (settings: object) => PlayerCounter) | undefined;
  var playerAnalytics: PlayerCounter | undefined;
  var attribution: Attribution | undefined;

  var wqreportLogin: PageReport;
  var wqreportCreate: PageReport;
  var wqreportEnterGame: PageReport;
  var wqreportLevelUp: PageReport;
  var wqPayReport: PageReport;
  /** A page that has it logs the account out itself. */
  var wqreportLogout: PageReport;
  /** A page that sets it wants no report of a login. */
  var isCreate: unknown;
}

export const channelAccountId = (): string => String(globalThis.sdk?.userInfo?.accountId ?? '');

/** Tells the channel how far the start is. */
export function logToChannel(eventId: string, logContent: string): void {
  globalThis.sdk?.log?.({ eventId, subEventId: '0', logLevel: 'd', logContent, accountId: channelAccountId() });
}
