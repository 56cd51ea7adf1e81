declare global {
  /** The launch values of the page. Whoever serves it writes them; the login completes them. */
  var h5vars: LaunchVars | undefined;
}

/** What a page, an app shell or the login server says about one launch. It is outside data: numbers may come as text. */
export interface LaunchVars {
  userName?: string;
  pfuserName?: string;
  /** Numeric id of the platform. */
  platid?: number | string;
  platform?: string;
  loginUrl?: string;
  cdnPath?: string;
  serverId?: number | string;
  serverName?: string;
  host?: string;
  port?: number | string;
  sl?: string;
  address?: string;
  sign?: string;
  time?: number | string;
  args?: string;
  /** Whether the account has a role on the server: a flag or the role itself. */
  role?: unknown;
  isCreate?: number | string;
  fcm?: number | string;
  /** 1 for the mobile layout, 2 for the desktop client. */
  model?: number | string;
  /** 0 for a release. */
  debug?: number | string;
  /** 1 on test setups, where the login page asks for the account. */
  testApp?: number | string;
  hideFuncs?: string;
  readAds?: boolean;
  /** A row of digits, each of which closes something when it is above 0. */
  versionClose?: string;
  /** The account that invited the player. */
  invite?: string | number;
  /** Path of the app shell's own login script on the login server. */
  loginPhp?: string;
  appVersion?: string | number;
  codeVer?: string;
  configVer?: string;
  baseVer?: string;
  clientVer?: string;
  [other: string]: unknown;
}
