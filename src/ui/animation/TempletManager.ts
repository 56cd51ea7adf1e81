import { LoaderEvent } from '#core/resources/LoaderEvent';
import { wqResManager } from '#core/resources/wqResManager';
import { single } from '#core/Singleton';
import { TimerManager } from '#core/schedule/TimerManager';
import { PetDataManager } from '#data/roles/PetDataManager';
import { LostFiles, Skeleton, SkeletonTemplate, timers } from '#engine';
import { GameParams } from '#launch/GameParams';
import { SceneConst } from '#tables/SceneConst';
import { TempletVO } from './TempletVO';

/** A request that fails now and then must not cost an effect, which cannot wait: nobody is told before so many have. */
const ATTEMPTS = 3;
const KEEP_MS = 8000;
const SHORT_OF_MEMORY_MS = 8000;
/** Skeletons that are left together do not all go in one frame. */
const SPREAD_MS = 5000;

const noAct: ReadonlySet<number> = new Set();
/** Heroes have no motions for being hit and for dying. */
const noHit: ReadonlySet<number> = new Set([6, 8]);

const fileOf = (url: string) => (url.includes('.') ? url : `${url}.skel`);
/** Releases may name the file as it was requested, with what the content server puts round it. */
const keyOf = (url: string) => fileOf(url.slice(Math.max(0, url.indexOf('res/'))).split('?')[0]!);

/**
 * Loads each skeleton file once for all who show it, a few at a time, and releases it some seconds after its last
 * skeleton has gone. `BorrowedBone` does all that an owner of one skeleton needs.
 */
export class TempletManager {
  static get instance(): TempletManager {
    return single(TempletManager);
  }

  /** By url. */
  readonly sheetDic = new Map<string, TempletVO>();
  readonly maxCount = 4;
  loadingCount = 0;
  /** Those that wait for a free place, in the order of their requests. */
  waitList: TempletVO[] = [];
  /** By skeleton: it is lost with any of its files. */
  readonly #lost = new LostFiles(url => this.#askAgain(url));

  constructor() {
    wqResManager.instance.on(LoaderEvent.MEMORY_WARNING, this, this.#keepShorter);
  }

  static newBone(): Skeleton {
    return new Skeleton();
  }

  /** Smaller priorities load first. An empty url gives nothing. */
  getTempletVO(url: string, resId: number | string, priority = 1): TempletVO | null {
    if (!url) return null;
    const key = fileOf(url);
    TimerManager.clearTimeout(this.disposeTempletVO, this, key);
    const known = this.sheetDic.get(key);
    const entry = known ?? new TempletVO(resId, key, priority);
    entry.noAct = PetDataManager.getInstance().petResIdDic[resId] ? noHit : noAct;
    if (known) return known;
    this.sheetDic.set(key, entry);
    entry.isLost = this.#lost.rests(key);
    if (!entry.isLost) this.#load(entry);
    return entry;
  }

  /** Releases a skeleton file after a while if nobody needs it by then. */
  recycleTempletVO(urlOrEntry: string | TempletVO | null | undefined, delay = KEEP_MS): void {
    if (!urlOrEntry) return;
    const key = typeof urlOrEntry === 'string' ? keyOf(urlOrEntry) : urlOrEntry.url;
    const entry = this.sheetDic.get(key);
    if (!entry || entry.templet?.skeletons.size) return;
    const wait = delay + Math.random() * SPREAD_MS;
    TimerManager.setTimeout(this.disposeTempletVO, this, wait, key, true).push(key);
  }

  /**
   * Releases it now, unless it is needed or on its way: on a slow link an effect is over sooner than its files are there,
   * and would never be seen if they began anew each time.
   */
  disposeTempletVO(url: string): void {
    const entry = this.sheetDic.get(url);
    if (!entry) return;
    if (!entry.isNeeded && !entry.loading) this.#dispose(entry);
    else if (!entry.templet) this.recycleTempletVO(entry);
  }

  /** Destroys a skeleton, and releases its files after a while if it was the last one. */
  disposeBone(bone: Skeleton): void {
    const url = bone.template?.url;
    bone.destroy();
    this.recycleTempletVO(url, SceneConst.sceneResDispDelay);
  }

  clearAll(): void {
    for (const entry of [...this.sheetDic.values()]) this.#dispose(entry);
  }

  #load(entry: TempletVO): void {
    if (this.sheetDic.get(entry.url) !== entry) return;
    if (this.loadingCount >= this.maxCount) {
      this.waitList.push(entry);
      return;
    }
    this.loadingCount++;
    const templet = (entry.loading = new SkeletonTemplate());
    templet.once('loaded', this, this.#onLoaded, [entry]).once('error', this, this.#onError, [entry]);
    templet.load(entry.url, entry.priority);
  }

  #onLoaded(entry: TempletVO): void {
    this.loadingCount--;
    entry.templet = entry.loading;
    entry.loading = null;
    entry.isLost = false;
    this.#lost.delete(entry.url);
    entry.raise('loaded');
    timers.frameOnce(1, this, this.#loadWaiting);
  }

  #onError(entry: TempletVO): void {
    this.loadingCount--;
    entry.loading = null;
    if (++entry.errorCount < ATTEMPTS) {
      timers.frameOnce(2, entry, () => this.#load(entry));
    } else {
      entry.isLost = true;
      this.#lost.add(entry.url);
      entry.raise('lost');
    }
    this.#loadWaiting();
  }

  /** A lost skeleton has rested. Whoever comes later begins anew. */
  #askAgain(url: string): void {
    const entry = this.sheetDic.get(url);
    if (entry?.isNeeded) this.#load(entry);
    else if (entry) this.#dispose(entry);
  }

  /** The smallest priority first, and of equal ones the latest request. */
  #loadWaiting(): void {
    this.waitList.sort((a, b) => b.priority - a.priority);
    while (this.loadingCount < this.maxCount && this.waitList.length) this.#load(this.waitList.pop()!);
  }

  #dispose(entry: TempletVO): void {
    if (GameParams.debug === 2 && entry.templet) console.log(`释放骨骼资源${entry.url}`);
    TimerManager.clearTimeout(this.disposeTempletVO, this, entry.url);
    this.sheetDic.delete(entry.url);
    if (entry.loading) this.loadingCount--;
    entry.dispose();
    timers.frameOnce(1, this, this.#loadWaiting);
  }

  #keepShorter(): void {
    SceneConst.sceneResDispDelay = SHORT_OF_MEMORY_MS;
  }
}
