import { log } from '#core/globals';
import { single } from '#core/Singleton';
import { FrameManager } from '#core/schedule/FrameManager';
import { TimerManager } from '#core/schedule/TimerManager';
import { TimeUtil } from '#core/text/TimeUtil';
import {
  clock,
  Dispatcher,
  type Listener,
  loader,
  plainUrl,
  type ResourceKind,
  type Resources,
  stage,
  timers,
} from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { MainVersion } from '#launch/MainVersion';
import { FileCache } from './FileCache';
import { LeftMaps, type MapPictures } from './LeftMaps';
import { LoaderEvent } from './LoaderEvent';
import { LoadItem } from './LoadItem';
import { LoadPriority } from './LoadPriority';
import { LoadQueue } from './LoadQueue';
import { MemoryWatch } from './MemoryWatch';
import { NeededFiles } from './NeededFiles';
import { isResidentAtlas, isResidentFile } from './residentFiles';
import { type MapTile, TileQueue } from './TileQueue';

/** Called with its bound arguments, then the item. */
export type LoadedListener<Kind extends ResourceKind, Bound extends readonly unknown[]> = (
  ...args: [...Bound, LoadItem<Kind>]
) => unknown;

const STALL_MS = 50_000;
const STALLS = 4;
/** What waits at these priorities is dropped with the map. */
const OF_THE_MAP = ['NEAR_MAP', 'OTHER_MAP', 'CLOTH', 'HORSE', 'WEAPON', 'SHADOW'] as const;

/**
 * Everything that the running game loads passes here: it decides what loads first, tells whoever waits, and lets go
 * of what is not needed any more. The engine's loader does the loading and holds the files.
 */
export class wqResManager extends Dispatcher {
  static get instance(): wqResManager {
    return single(wqResManager);
  }

  /** Every file that waits, loads or is loaded, by plain url. */
  readonly allResDict = new Map<string, LoadItem>();
  readonly loadingRes = new Map<string, LoadItem>();
  /** Lost files that rest before they are asked for again, with who goes on waiting. */
  readonly errorRes = new Map<string, LoadItem>();
  readonly tiles = new TileQueue(this);
  readonly leftMaps = new LeftMaps(this);
  readonly memory = new MemoryWatch();
  /** Releases the atlases of windows that have been closed for long enough at this time. */
  releaseModules: (now: number) => void = () => {};

  /** By priority. */
  readonly #queues = Array.from({ length: LoadPriority.OTHER + 1 }, (_, priority) => new LoadQueue(priority));
  readonly #files = new FileCache(() => this.isIdle);
  readonly #movies = new Set<{ readonly url: string }>();
  #busy = false;

  constructor() {
    super();
    TimerManager.addToSecond(this.onCheckResLoadAndRelease, this);
    TimerManager.setTimeout(this.removeModuleRes, this, GameParams.debugMode ? 1000 : 20_000);
    GameGlobal.swan?.onMemoryWarning?.(() => this.#shortOfMemory());
    loader.on('again', this, this.#askAgain);
  }

  /** Nothing waits or loads. */
  get isIdle(): boolean {
    return this.loadingRes.size === 0 && this.#queues.every(queue => queue.length === 0);
  }

  /**
   * Asks for a file. `onComplete` is called when it is there, at once when it is there already. A lost file is asked for
   * again until it comes or nobody waits any more. Whoever gives `onError` is told at once in place of that, with the
   * url, also when the request was dropped, and may ask again. An `index` puts the request there in its queue.
   */
  add<Kind extends ResourceKind, const Bound extends readonly unknown[] = []>(
    url: string,
    type: Kind,
    priority: number,
    onComplete?: NoInfer<LoadedListener<Kind, Bound>> | null,
    caller?: object | null,
    args?: readonly [...Bound] | null,
    index = -1,
    onProgress?: ((url: string, share: number) => unknown) | null,
    onError?: ((url: string, isDropped: boolean) => unknown) | null,
  ): LoadItem<Kind> {
    const key = plainUrl(url);
    const there = this.loaded<Kind>(key);
    if (there) {
      onComplete?.apply(caller, [...((args ?? []) as unknown as Bound), there]);
      return there;
    }
    const item = this.#request(key, type, priority, index, !onError);
    item.pushEndFun(onComplete, caller, args, onError);
    if (onProgress) item.pushProgressFun(onProgress, caller);
    this.load();
    return item;
  }

  /** Asks for a file without which the game cannot go on: it is asked for until it is there, and whole. */
  addNeeded<Kind extends ResourceKind>(
    url: string,
    type: Kind,
    priority: number,
    onComplete: (item: LoadItem<Kind>) => unknown,
    isWhole: (file: unknown) => boolean = () => true,
  ): void {
    single(NeededFiles).load(url, lost => {
      const take = (item: LoadItem<Kind>) => {
        if (isWhole(item.param)) {
          onComplete(item);
          return;
        }
        this.remove(url);
        lost();
      };
      this.add(url, type, priority, take, null, null, -1, null, lost);
    });
  }

  /** The frames of a loaded atlas. What is not loaded is asked for at a priority above 0. */
  getRes<Kind extends ResourceKind>(
    url: string,
    type: Kind,
    priority = 0,
    onComplete?: LoadedListener<Kind, []> | null,
    caller?: object | null,
  ): readonly string[] | null {
    const there = this.loaded(url);
    if (!there && priority > 0) this.add(url, type, priority, onComplete, caller);
    return there?.data ?? null;
  }

  /** The item of a file that is there. It counts as used now. */
  loaded<Kind extends ResourceKind>(url: string): LoadItem<Kind> | undefined {
    const item = this.hasResItem(url);
    if (!item?.loadComplete) return undefined;
    if (loader.held(item.url, item.type) !== item.param) {
      this.#forget(item);
      return undefined;
    }
    item.lastUseTime = FrameManager.currentTimer;
    return item as LoadItem<Kind>;
  }

  hasResItem(url: string): LoadItem | undefined {
    return this.allResDict.get(plainUrl(url));
  }

  /** Takes back what `add` registered for the end. */
  removeEnd(url: string, fn: Listener, caller?: object | null): void {
    const item = this.hasResItem(url) ?? this.errorRes.get(plainUrl(url));
    item?.removeEndFun(fn, caller);
  }

  /** Gives a file up, whether it waits, loads or is there. Some files stay for the whole run. */
  remove(url: string): void {
    this.errorRes.delete(plainUrl(url));
    const item = this.hasResItem(url);
    if (!item || isResidentFile(item.url)) return;
    this.#forget(item);
    loader.release(item.url);
  }

  /** Moves a request that waits to another priority. */
  changeType(url: string, priority: number, index = -1): void {
    const item = this.hasResItem(url);
    if (item && this.#queues[item.priority]!.remove(item)) this.#enqueue(item, priority, index);
  }

  /** The windows that were asked for last are not urgent any more. */
  changePanelType(): void {
    for (const { url } of [...this.#queues[LoadPriority.LAST_PANEL]!.source]) {
      this.changeType(url, LoadPriority.PANEL, this.#queues[LoadPriority.PANEL]!.length);
    }
  }

  /** The map is left: what waits for it is not needed. Who still needs it, such as the own role, is told to ask again. */
  changeMapRemoveLoad(): void {
    const dropped = OF_THE_MAP.flatMap(name => this.#queues[LoadPriority[name]]!.source.splice(0));
    for (const { url } of dropped) this.allResDict.delete(url);
    for (const item of dropped) item.fail(true);
  }

  /** Hands the most urgent request to the engine if it has room. While others wait, each frame looks again. */
  load(): void {
    const queue = this.#queues.find(({ length }) => length > 0);
    if (queue) {
      // The loader has pictures of its own that wait: what windows need goes before them.
      if (queue.priority === LoadPriority.MODULE || loader.running < loader.limit) this.#start(queue.shift()!);
      timers.frameOnce(1, this, this.load);
    } else if (this.#busy && this.loadingRes.size === 0) {
      this.#busy = false;
      this.raise(LoaderEvent.ALL_COMPLETE);
      this.#files.start();
    }
  }

  /** A movie clip shows an atlas. */
  addMovieList(movie: { readonly url: string }): void {
    this.#movies.add(movie);
  }

  removeMovieList(movie: { readonly url: string }): void {
    this.#movies.delete(movie);
  }

  /** 1 while a listed movie clip shows the atlas, else 0. */
  getMovieUseCount(url: string): number {
    return [...this.#movies].some(movie => movie.url === url) ? 1 : 0;
  }

  /**
   * How many pictures of an atlas the stage holds, by the atlas's name. The stage itself is asked, so controls need
   * not report what they show.
   */
  getModuleResUseCount(name: string): number {
    return [...stage.pictures].filter(url => url.startsWith(`${name}/`)).length;
  }

  /** Whether a module's atlas may be released at all, by its name. */
  isRecoverModuleRes(name: string): boolean {
    return !isResidentAtlas(name);
  }

  removeModuleRes(): void {
    TimerManager.setTimeout(this.removeModuleRes, this, GameParams.debugMode ? 1000 : 10_000);
    this.releaseModules(clock.steady());
  }

  setMapImg(tile: MapTile): void {
    this.tiles.setMapImg(tile);
  }

  /** A fight's map is shown now; `previous` is that of the fight before. The layers `inUse` keep their tiles. */
  startDisposeMapBmpd(previous?: MapPictures | null, current?: MapPictures | null, inUse?: readonly number[]): void {
    this.leftMaps.start(previous, current, inUse);
  }

  stopDisposeMapBmpd(): void {
    this.leftMaps.stop();
  }

  /** The role has entered its first scene on a mini-game. */
  initMiniGameLoader(): void {
    this.#files.init();
  }

  onCheckResLoadAndRelease(): void {
    for (const item of [...this.loadingRes.values()]) if (item.stalledFor > STALL_MS) this.#giveUpStalled(item);
    this.load();
    this.memory.check();
  }

  #request<Kind extends ResourceKind>(
    url: string,
    type: Kind,
    priority: number,
    index: number,
    mayRest: boolean,
  ): LoadItem<Kind> {
    const known = this.allResDict.get(url);
    if (known) {
      const last = known.priority === priority && index < 0;
      if (priority > 0) this.changeType(url, priority, last ? this.#queues[priority]!.length : index);
      return known as LoadItem<Kind>;
    }
    const item = (this.errorRes.get(url) as LoadItem<Kind> | undefined) ?? new LoadItem(url, type, priority);
    if (mayRest && loader.lost.rests(url)) {
      this.errorRes.set(url, item);
      return item;
    }
    this.errorRes.delete(url);
    this.allResDict.set(url, item);
    this.#enqueue(item, priority, index);
    return item;
  }

  /** A lost file has rested. */
  #askAgain(url: string): void {
    const item = this.errorRes.get(url);
    if (!item) return;
    if (item.isAwaited) this.add(url, item.type, item.priority);
    else this.errorRes.delete(url);
  }

  #enqueue(item: LoadItem, priority: number, index: number): void {
    const queue = this.#queues[priority]!;
    item.priority = priority;
    if (index >= 0) queue.insert(item, index);
    else if (priority <= LoadPriority.LAST_IN_ORDER) queue.push(item);
    else queue.unshift(item);
  }

  #start(item: LoadItem): void {
    this.#busy = true;
    this.loadingRes.set(item.url, item);
    item.begin();
    loader.load(item.url, item.type, {
      priority: item.priority,
      progress: share => item.report(share),
      complete: resource => this.#end(item, resource),
      cancelled: () => this.#end(item),
    });
  }

  /** An item that is no longer among the loading ones was given up meanwhile. */
  #end(item: LoadItem, resource?: Resources[ResourceKind]): void {
    if (this.loadingRes.get(item.url) !== item) return;
    this.loadingRes.delete(item.url);
    if (resource !== undefined) item.finish(resource);
    else this.#lose(item, '加载异常');
    timers.frameOnce(1, this, this.load);
  }

  #lose(item: LoadItem, reason: string): void {
    log('IOError', `${TimeUtil.getHMMM()}${item.url}${reason}`);
    this.allResDict.delete(item.url);
    this.#files.remove(item);
    loader.lost.add(item.url);
    if (item.isAwaited) this.errorRes.set(item.url, item);
    item.fail();
  }

  #giveUpStalled(item: LoadItem): void {
    this.loadingRes.delete(item.url);
    loader.cancel(item.url);
    const isPanel = item.priority === LoadPriority.LAST_PANEL || item.priority === LoadPriority.PANEL;
    if (item.errorCount >= STALLS && !isPanel) {
      this.#lose(item, '加载频繁卡住，暂停加载');
      return;
    }
    item.errorCount++;
    log('-IOError', `${item.url} ${item.errorCount} ${item.type}`);
    MainVersion.renew(item.url);
    // On a slow link it may only have waited for its turn. What the player waits for must not go behind all the rest.
    const priority = item.priority <= LoadPriority.LAST_PANEL ? item.priority : LoadPriority.OTHER;
    this.#enqueue(item, priority, this.#queues[priority]!.length);
  }

  /** Nobody who waits for it is told. */
  #forget(item: LoadItem): void {
    this.allResDict.delete(item.url);
    this.#queues[item.priority]!.remove(item);
    item.dispose();
    if (this.loadingRes.delete(item.url)) loader.cancel(item.url);
  }

  #shortOfMemory(): void {
    this.memory.lower();
    this.raise(LoaderEvent.MEMORY_WARNING);
  }
}
