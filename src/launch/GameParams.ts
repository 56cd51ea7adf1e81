import { GameGlobal } from './GameGlobal';
import type { LaunchVars } from './LaunchVars';

/** What a mini-game platform tells about the device and its own app. */
export interface SystemInfo {
  platform?: string;
  system?: string;
  appName?: string;
  version?: string;
  platformVersionCode?: number;
}

type Plain = string | number | boolean;

/** Launch values that go by another name here. */
const RENAMED: Readonly<Record<string, string>> = { platid: 'platformId' };

/** What may be taken from launch values. Everything else in them stays in `h5vars`. */
const LAUNCH_KEYS = `
  userName serverId serverName platid platform loginUrl cdnPath fcm client time sign args host port sl address ip pt_id
  version loginVersion hideFuncs hideCharge model debug debugMode font fontSize noscale discount farLand
  appid pf isQQPf isQQZone srole createPage
`
  .trim()
  .split(/\s+/);

/** A value in the type of the one it replaces; undefined when it cannot be one. An empty text is no number. */
function convert(value: unknown, current: Plain): Plain | undefined {
  if (value === undefined || value === null || typeof value === 'object') return undefined;
  if (typeof current === 'string') return String(value);
  const number = Number(value);
  if (Number.isNaN(number)) return undefined;
  if (typeof current === 'boolean') return number !== 0;
  return value === '' ? undefined : number;
}

/** What this launch and this run are about. The entry client fills it, the game reads it and writes little. */
class LaunchRecord {
  // The account and its role.
  userName = '';
  userId = '';
  /** The main server after servers were merged. */
  mianServerId = 0;
  level = 0;
  serverId = 0;
  /** The row of the chosen server in the login server's list. */
  serverDataId: number | string = 0;
  serverName = '';
  /** 1 while the account has no role on the chosen server. */
  isCreate = 0;
  /** The player has started with this account: another one needs a new start of the page. */
  hasStarted = false;
  nickName = '';
  job = 0;
  /** 1 is male, anything else female. */
  sex = 0;
  /** The job on which the role creation page starts, when above 0. */
  srole = 0;
  /** Above 0, a refused role name brings back the role creation page; at 0 another name is tried at once. */
  createPage = 1;
  /** Real-name state: 0 not registered, 1 adult, 2 minor. */
  fcm = 0;
  /** Seconds since 1970 that `sign` covers. */
  time = 0;
  sign = '';
  /** Passed on to the game server as it came. */
  args = '';
  pt_id = '';
  ip = '';
  client = 0;
  appid = '';
  /** Stands before the keys of what the login pages store. */
  localGameId = 'ashvelde.';
  enterGameTime = 0;

  // Servers. The addresses end in "/".
  loginUrl = '';
  /** Where this mini-game has logged in. Its later requests go there too, whatever the launch values say. */
  miniLoginUrl = '';
  cdnPath = '';
  host = '';
  port = '';
  /** "ws" or "wss". Mini-games connect with encryption only. */
  sl = 'ws';
  /** What follows host and port in the address of the game server. */
  address = '';
  loginVersion = '';
  version = '';
  /** The game's scripts without extension, where the host loads them by name. */
  mainJsPaths: string[] = [];
  workerjsPath = '';
  exportSceneToJson = false;

  // Platform and device.
  platform = '';
  platformId = 0;
  /** Where on the QQ platform the player came from. */
  pf = '';
  isQQPf = false;
  isQQZone = false;
  /** The overseas edition, with prices in dollars. */
  farLand = false;
  /** Real money per unit of an offer's price; below 1 in editions that sell vouchers. */
  discount = 1;
  model = 0;
  /** Touch presentation, in every setting. The app shell is told by the page's object of this name. */
  conch = true;
  onIOS = false;
  onAndroid = false;
  onPC = false;
  onMobile = false;
  systemInfo: SystemInfo = {};
  gameName = '修仙';

  // Screen. Sizes are stage pixels unless they say otherwise.
  designWidth = 720;
  designHeight = 1280;
  /** A taller stage keeps bands free at its top and bottom. */
  designMaxHeight = 1560;
  /** The page's inner size, in its own pixels. */
  screenW = 0;
  screenH = 0;
  /** The screen is more than twice as high as wide. */
  isHW2B = false;
  isHW2BFullScreen = false;
  /** Stage pixels in one page pixel. */
  pixelRatio = 1;
  appTop = 0;
  appBottom = 0;
  /** Height of the notch, in page pixels. */
  cutTop = 0;
  stageBottom = 0;
  /** Replaces the default font when set. */
  font = '';
  fontSize = 0;
  noscale = false;

  // Development and features.
  /** 0 release, 1 and 2 development: handlers run unguarded in job lists, test buttons show; 2 says more. */
  debug = 0;
  /** Errors of event, timer and frame handlers are not caught, developer messages show, the heartbeat is off. */
  debugMode = false;
  hasShowTips = false;
  /** Ids of hidden functions, joined by ",". */
  hideFuncs = '';
  hideCharge = false;
  /** The launch values as they came. */
  h5vars: LaunchVars = {};

  /** Stands before the keys of what the game stores for this account. */
  get localUUId(): string {
    return `${this.localGameId}${this.userName}.`;
  }

  /** Takes the launch values, then runs the handler. */
  initParams(vars: LaunchVars, handler?: () => void): void {
    this.h5vars = vars;
    this.#take(vars);
    handler?.();
  }

  /** Takes what the login server answers for the chosen server. */
  initH5vars(reply: LaunchVars): void {
    this.#take(reply);
  }

  /** Writes a plain value by its name, in that value's type. Anything else is refused. */
  setPlain(name: string, value: unknown): boolean {
    const current = Object.hasOwn(this, name) ? this[name as keyof this] : undefined;
    if (typeof current !== 'string' && typeof current !== 'number' && typeof current !== 'boolean') return false;
    const converted = convert(value, current);
    if (converted !== undefined) Object.assign(this, { [name]: converted });
    return converted !== undefined;
  }

  /** The setup on which the game is developed; it has no portal round it. */
  isKaifaTest(): boolean {
    return this.platform.toLowerCase() === 'qorv';
  }

  isPlatform(codes: string | readonly string[]): boolean {
    return typeof codes === 'string' ? this.platform === codes : codes.includes(this.platform);
  }

  switchDebug(level: number): void {
    this.debug = level;
  }

  /** Back to the start values, for tests. */
  reset(): void {
    Object.assign(this, new LaunchRecord());
  }

  #take(vars: LaunchVars): void {
    const { sl } = this;
    for (const key of LAUNCH_KEYS) this.setPlain(RENAMED[key] ?? key, vars[key]);
    this.sl = GameGlobal.onMiniGame ? 'wss' : this.sl || sl;
    this.loginUrl = this.miniLoginUrl || this.loginUrl;
    if (!this.setPlain('isCreate', vars.isCreate) && vars.role !== undefined)
      this.isCreate = Number(vars.role) === 0 ? 1 : 0;
  }
}

export const GameParams = new LaunchRecord();
