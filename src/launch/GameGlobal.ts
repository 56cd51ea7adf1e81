import { attempt, Dispatcher, type Handler, httpRequest } from '#engine';
import type { MiniPlatform } from './MiniPlatform';
import { md5 } from './md5';

/** The loading screen of the login pages, which the game shows and hides too. */
export interface LoadingBar {
  show(): void;
  /** With true it goes for good, with its pictures; with false it is kept for the next time. */
  hide(dispose: boolean): void;
  /** Says that a file without which the start cannot go on was lost, and is asked for again. */
  tellLoss(): void;
  /** Asks the app shell to log the player in. */
  readonly btnLogin?: { visible: boolean };
}

/** What the file cache of a mini-game knows of a file. */
export interface CachedFile {
  md5: string;
  readyUrl: string;
  size: number;
  times: number;
  v: string;
  encoding: string;
}

/** After so many ms without a whole reply a request has failed, so that whoever waits can go on. */
const LONGEST_REQUEST = 30_000;

function httpLoad(url: string, data: string, onOk: (reply: string) => void, onFail?: () => void): void {
  httpRequest({ url, body: data || undefined, timeout: LONGEST_REQUEST, cache: 'no-store' }).then(
    reply => attempt(() => onOk(reply)),
    () => attempt(() => onFail?.()),
  );
}

/** Services of the login client for the game, and the hooks by which the two call each other. */
class HostServices {
  /** An empty `data` asks by the address alone, else it is sent as a form. */
  httpLoad = httpLoad;
  md5 = md5;
  /** Records a numbered step of the start. */
  writeLog: (step: number) => void = () => {};
  /** Shows an alert, with up to two buttons, whose text may hold markup. It raises "link" when one is clicked. */
  showAlert: (html: string, yes?: Handler, no?: Handler, wide?: boolean) => Dispatcher = html => {
    console.warn(html);
    return new Dispatcher();
  };
  /** Takes back what was asked with this handler. */
  hideAlert: (yes: Handler) => void = () => {};
  /** Takes back the alert that has no handler. */
  hideNotice: () => void = () => {};
  loadBar?: LoadingBar;

  // Mini-games.
  swan?: MiniPlatform;
  onMiniGame = false;
  onWXMini = false;
  onTTMini = false;
  onQQMini = false;
  onVivoMini = false;
  openCacheFile = false;
  /** Addresses of files that came from the network and wait to be kept. */
  fileNeedCache = new Set<string>();
  deleteNativeFile?: (file: CachedFile) => void;
  onClearCache?: () => void;
  onChatToCustomerService?: () => void;
  /** Puts the engine on the platform: `swan` and the flags stand afterwards. */
  init?: () => Promise<void>;

  /** Without effect: there is one codec. */
  useProtobuf5 = false;

  getRandomNickName?: (sex: number) => string;
  /** Brings `getRandomNickName`. */
  initNamePool?: () => void;

  // Set by the game.
  /** Making one starts the game. */
  GameMainClazz?: new () => object;
  /** Loads ahead what the game begins with, as long as it is wanted. */
  preloadFiles?: (isWanted: () => Promise<boolean>) => Promise<void>;
  /** Creates the role again, with the name, job and sex that the launch record holds now. */
  onRecreateRole?: () => void;
  /** Connects again after the player has gone back to the login page. */
  onReLogin?: () => void;

  // Set by the login client.
  /** The server refused the new role; the message says why. */
  onRebackCreatePage?: (message: string) => void;
  onDisposeCreatePage?: () => void;
  onRebackLoginPage?: () => void;

  /** Back to the start values, for tests. */
  reset(): void {
    Object.assign(this, new HostServices());
  }
}

export const GameGlobal = new HostServices();
