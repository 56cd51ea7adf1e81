import { clock, fetchers, timers } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import type { UpdateListener } from './Host';
import { isRecord, readRecord } from './readRecord';

declare global {
  /** What the app shell remembers by name. */
  var appcache: { getResourceID(name: string): string | undefined; setResourceID(name: string, value: string): void };
  /** The app shell loads an archive and unpacks it over its own files. Ends with the path of the archive. */
  var updateByZip: (
    url: string,
    onProgress: (status: string, percent: number, name: string) => void,
    onComplete: (path: string) => void,
  ) => void;
  /** The app shell removes a file. */
  var fs_rm: (path: string) => void;
}

interface Pack {
  readonly version: string;
  /** A shell of this version holds everything up to this pack. */
  readonly app: string;
  /** SHA-256 of the archive as hexadecimal digits; lists may leave it out. */
  readonly digest: string;
}

/** The shell remembers the last pack under this name. */
const CURRENT = 'lastzipversion';
const FIRST_APP = '1.0.0';
/** After an error the shell may try again by itself. For so long it is left alone. */
const PATIENCE_MS = 30_000;

const nameOf = (path: string) => path.slice(path.lastIndexOf('/') + 1);
const random = () => Math.random() * clock.now();
const addressOf = (file: string) => `${GameParams.cdnPath}update/${file}`;

/** Empty when the file cannot be had. */
const ask = (file: string, query: string) =>
  new Promise<string>(resolve =>
    GameGlobal.httpLoad(`${addressOf(file)}?${query}=${random()}`, '', resolve, () => resolve('')),
  );

/** Versions name files: a list in which one could lead elsewhere is as good as none. */
function readPacks(text: string): readonly Pack[] | undefined {
  const list = readRecord(text)?.versionList;
  if (!Array.isArray(list) || !list.every(isRecord)) return undefined;
  const packs = list.map(({ v, app, sha256 = '' }) => ({
    version: String(v),
    app: String(app),
    digest: String(sha256).toLowerCase(),
  }));
  return packs.every(({ version }) => /^[\w.-]+$/.test(version)) ? packs : undefined;
}

async function digestOf(bytes: Uint8Array<ArrayBuffer>): Promise<string> {
  const digest = new Uint8Array(await crypto.subtle.digest('SHA-256', bytes));
  return Array.from(digest, byte => byte.toString(16).padStart(2, '0')).join('');
}

/** Has the app shell bring its files up to date, pack by pack. A run that stops midway goes on where it was. */
export class UpdatePacks {
  readonly #listener: UpdateListener;
  #current = '';

  constructor(listener: UpdateListener) {
    this.#listener = listener;
  }

  async run(): Promise<void> {
    const result = await this.#update().catch(fault => {
      console.warn(fault);
      return 'fail updatecache';
    });
    this.#listener.onComplete(result);
  }

  async #update(): Promise<string> {
    if (!globalThis.appcache) return 'fail no appcache';
    // Packs hold code.
    if (!GameParams.cdnPath.startsWith('https:')) return 'fail no https';
    this.#current = appcache.getResourceID(CURRENT) ?? '';
    const newest = (await ask('lastVersion.txt', 'rand')).trim();
    if (!newest) return 'fail no lastVersion';
    if (newest === this.#current) return 'success';
    const list = await ask('versionList.json', 'v');
    if (!list) return 'fail no versionList';
    const packs = readPacks(list);
    if (!packs) return 'fail resoveJson versionList';
    const start = this.#findStart(packs);
    if (start < 0) return 'fail no resVerNum1';
    if (newest === this.#current) return 'success';
    const missing = packs.slice(start + 1);
    return missing.length ? this.#apply(missing, newest) : 'fail no resVerNum2';
  }

  /** The last pack that the shell holds: what it remembers, else what it was delivered with. */
  #findStart(packs: readonly Pack[]): number {
    if (this.#current) return packs.map(({ version }) => version).lastIndexOf(this.#current);
    const { appVersion } = GameParams.h5vars;
    const start = packs.map(({ app }) => app).lastIndexOf(String(appVersion || FIRST_APP));
    if (start >= 0) this.#remember(packs[start]!);
    return start;
  }

  #remember({ version }: Pack): void {
    this.#current = version;
    appcache.setResourceID(CURRENT, version);
  }

  async #apply(packs: readonly Pack[], newest: string): Promise<string> {
    for (const [index, pack] of packs.entries()) {
      this.#listener.onStart(index, packs.length);
      if (pack.digest && !(await this.#isSound(pack))) return 'fail digest';
      const path = await this.#install(pack, () => this.#listener.onStart(index + 1, packs.length, '正在解压zip...'));
      if (nameOf(path) !== `${pack.version}.zip`) return 'fail updatecache';
      this.#remember(pack);
      fs_rm(path);
      if (pack.version === newest) return 'success';
    }
    return 'fail no resVerNum3';
  }

  /** The shell unpacks whatever arrives. What should arrive is therefore looked at first. */
  async #isSound({ version, digest }: Pack): Promise<boolean> {
    const url = addressOf(`${version}.zip`);
    const report = (share: number) => this.#listener.onZipProgress(share * 100);
    const bytes = await fetchers.bytes(url, { url, report, signal: new AbortController().signal });
    return (await digestOf(bytes)) === digest;
  }

  /** Gives the path of the archive; an empty one when the shell has stopped after an error. */
  async #install({ version }: Pack, unpacking: () => void): Promise<string> {
    const path = await new Promise<string>(resolve =>
      updateByZip(
        addressOf(`${version}.zip`),
        (status, percent, name) => {
          timers.clear(this);
          if (status === 'downloading') return this.#listener.onZipProgress(percent);
          if (status === 'downloadOK') return unpacking();
          console.log(status, name);
          if (status.includes('Error')) timers.once(PATIENCE_MS, this, resolve, ['']);
        },
        resolve,
      ),
    );
    timers.clear(this);
    return path;
  }
}
