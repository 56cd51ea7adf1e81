import { loader } from '#engine';
import { inAppShell } from './appShell';
import { GameParams } from './GameParams';
import { GlobalConst } from './GlobalConst';

declare global {
  /** The desktop client sets it: files lie beside the program. */
  var local_client: unknown;
}

/** What a file's address bears so that a changed file is loaded anew. */
export type VersionToken = string | number;
export type VersionTable = Record<string, VersionToken>;

const folderOf = (path: string) => path.slice(0, path.lastIndexOf('/') + 1);

function dateStamp(now = new Date()): string {
  const day = [now.getFullYear(), now.getMonth() + 1, now.getDate()];
  return [...day, now.getHours(), now.getMinutes(), now.getSeconds()].join('');
}

const unlessAsked = (path: string, query: string) => (path.includes('?') ? path : path + query);

const isKept = (url: string) =>
  url.includes('/tmp/') || (MainVersion.wxlocaldir !== '' && url.includes(MainVersion.wxlocaldir));

const isOfLogin = (path: string) => path.includes('login/');

const withoutRoot = (url: string) => (url.startsWith(MainVersion.ROOT_URL) ? url.slice(MainVersion.rootLen) : url);

/** The version of a file, or of its folder. Empty when neither has one. */
function tokenOf(path: string): VersionToken {
  const { useVersionControl, cacheVerDict, fileVerDict, pathVerDict, renewed } = MainVersion;
  if (renewed[path] || !useVersionControl) return renewed[path] ?? '';
  return cacheVerDict[path] || fileVerDict[path] || pathVerDict[folderOf(path)] || '';
}

/** Turns the path of a file into the address that is requested: the content root before it, its version behind. */
export class MainVersion {
  /** The content root; ends in "/". */
  static ROOT_URL = '';
  static rootLen = 0;
  /** The query of all files that have no version of their own. */
  static version = '';
  static v = '';
  static fileVerDict: VersionTable = {};
  /** By folder; the names end in "/". */
  static pathVerDict: VersionTable = {};
  /** Goes before the other two. */
  static cacheVerDict: VersionTable = {};
  /** Of files that were lost or damaged. It goes before all, also without version control. */
  static renewed: VersionTable = {};
  static useVersionControl = false;
  /** Where a mini-game keeps files of its own; empty where none does. */
  static wxlocaldir = '';
  /** Hosts read it. */
  static readonly cachMap: Readonly<Record<number, 1>> = { 201001: 1, 202001: 1, 202003: 1, 204002: 1, 205101: 1 };

  static #stamp = '';

  /** The moment of this start. */
  static get systemVersion(): string {
    MainVersion.#stamp ||= dateStamp();
    return MainVersion.#stamp;
  }

  /** No file has a version of its own. */
  static reset(): void {
    Object.assign(MainVersion, { useVersionControl: false, fileVerDict: {}, pathVerDict: {}, cacheVerDict: {} });
    MainVersion.renewed = {};
  }

  /** Gives a file a new address, so that no cache on the way answers for it. An atlas gets one for its picture too. */
  static renew(url: string): void {
    for (const file of [url, url.replace(/\.json$/, '.png')]) MainVersion.renewed[file] = Math.random();
  }

  /** To be called whenever the launch values have changed. */
  static init(): void {
    MainVersion.v = String(GameParams.h5vars.baseVer ?? '');
    MainVersion.version = `?v=${MainVersion.v}`;
    MainVersion.setRootUrl(GameParams.cdnPath);
    loader.address = MainVersion.conversionUrl;
  }

  static setRootUrl(url: string): string {
    MainVersion.ROOT_URL = url;
    MainVersion.rootLen = url.length;
    loader.root = url;
    return url;
  }

  static conversionUrl(url: string | null | undefined): string {
    if (!url) return '';
    if (url.includes(':') || isKept(url) || inAppShell() || globalThis.local_client) return url;
    const { ROOT_URL, v } = MainVersion;
    if (GameParams.debug >= 2) return ROOT_URL + url;
    if (GameParams.debug > 0) return ROOT_URL + unlessAsked(url, `?v=${MainVersion.systemVersion}`);
    const path = MainVersion.useVersionControl ? withoutRoot(url) : url;
    const token = tokenOf(path);
    if (token) return `${ROOT_URL}${path}?v=${token}${v}`;
    return ROOT_URL + unlessAsked(path, isOfLogin(path) ? `?v=${GameParams.loginVersion}` : MainVersion.version);
  }

  /** The name under which a file can be stored. */
  static storageUrl(url: string): string {
    const name = url.replace(GlobalConst.xgreg, '$');
    if (!MainVersion.useVersionControl) return `${name}?${GameParams.loginVersion}`;
    const token = tokenOf(url);
    return token ? `${name}?${token}` : unlessAsked(name, `?${MainVersion.v}`);
  }

  /** The path of an address: no root, no query. */
  static getRelativeUrl(url: string): string {
    return withoutRoot(url).replace(/\?.*$/s, '');
  }

  /**
   * What a stored file is marked with, to tell later whether it is still the newest. Those of the login pages bear the
   * version of these: they are needed before the versions of all others are known.
   */
  static getVNum(url: string): string {
    const { useVersionControl, v } = MainVersion;
    return useVersionControl && !isOfLogin(url) ? `${v}${tokenOf(url)}` : GameParams.loginVersion;
  }

  static getFullVNum(fullUrl: string): string {
    return MainVersion.getVNum(fullUrl.slice(MainVersion.rootLen));
  }
}
