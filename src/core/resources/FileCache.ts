/*
 * Fills a limited store of local copies in the background. `init` queues the files of each start,
 * and `start` sets an interval whose ticks each do one thing: download the next file that has no
 * copy yet, or delete old copies when the store is nearly full. The records in `KeptFiles` are the
 * shared state: a url counts as kept once it has one, and changes are written out after each save
 * or round of deletions. The urls in `config.dict` are never deleted to make room, though `remove`
 * may drop them.
 */
import { FrameManager } from '#core/schedule/FrameManager';
import { TimerManager } from '#core/schedule/TimerManager';
import { ConvertUtil } from '#core/text/ConvertUtil';
import { addressOf, clock, loader } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { MainVersion } from '#launch/MainVersion';
import { KeptFiles } from '#platform/KeptFiles';
import { GlobalFlags } from '#tables/GlobalFlags';
import type { LoadItem } from './LoadItem';
import { LocalResConfig } from './LocalResConfig';

/**
 * 50 MiB. Room is made once 4 MiB or less is free, so from 48,234,496 bytes (46 MiB) on.
 */
const MOST_BYTES = 52_428_800;
/** So much stays free, and so much is freed at once. */
const SPARE_BYTES = 4_194_304;
const STEP_MS = 7000;
const TEXTS = ['.js', '.json', '.xml', '.txt'];
const FROM_MINI_PROGRAM = ['1037', '1104'];
const FROM_DESKTOP = '1023';

/**
 * Cuts at the first dot of the whole url: `res/icon/1.PNG` gives `res/icon/1`. A url without a dot
 * comes back whole.
 */
const stemOf = (url: string) => url.split('.', 1)[0]!;

/** Keeps copies of the files that each start of a mini-game needs, one at a time while nothing else happens. */
export class FileCache {
  readonly config = new LocalResConfig();
  readonly #madeAt = clock.steady();
  #trimmed = false;

  constructor(private readonly isIdle: () => boolean) {}

  init(): void {
    this.config.initLocalUrl();
    const scene = GameGlobal.swan?.getLaunchOptionsSync?.().scene;
    if (scene !== undefined) {
      GlobalFlags.isMiniPro = FROM_MINI_PROGRAM.includes(String(scene));
      GlobalFlags.isDesktop = String(scene) === FROM_DESKTOP;
      console.log(`scene:${scene}`);
    }
    if (GlobalFlags.isWXTrial) {
      console.log(`本地缓存使用：${ConvertUtil.passLastZero(KeptFiles.usedSize / 2 ** 20)}M`);
    }
  }

  /** Everything is loaded: from some seconds after the start on there is time for this. */
  start(): void {
    if (!GameGlobal.onMiniGame || !GameGlobal.openCacheFile) return;
    const delay = GlobalFlags.isWXTrial ? 5000 : 20_000;
    // The time counts from the constructor, not from `init`. A call that comes before the delay is
    // over sets no interval.
    if (clock.steady() - this.#madeAt > delay) TimerManager.setInterval(this.onMiniGameSave, this, STEP_MS);
  }

  /** Keeps one more file, or makes room. */
  onMiniGameSave(): void {
    // A busy tick changes nothing and the interval runs on, so the same file gets its turn at a
    // later tick.
    if (!this.isIdle() || loader.running > 0 || FrameManager.getInstance().frameRate <= 40) return;
    if (KeptFiles.usedSize >= MOST_BYTES - SPARE_BYTES) {
      this.#trim();
      return;
    }
    this.config.add(GameGlobal.fileNeedCache);
    GameGlobal.fileNeedCache.clear();
    // Has to be read after `add`, which puts a new array in place: the shifts below would
    // otherwise change the old one.
    const { saveUrls } = this.config;
    while (saveUrls.length && KeptFiles.files.has(saveUrls[0]!)) saveUrls.shift();
    const url = saveUrls.shift();
    if (url) this.#save(url);
    else TimerManager.clearInterval(this.onMiniGameSave, this);
  }

  /** The copy may be what is damaged. An atlas's picture lies beside it. */
  remove({ url, type }: LoadItem): void {
    if (!GameGlobal.onMiniGame || !GameGlobal.openCacheFile) return;
    for (const one of type === 'atlas' ? [url, `${stemOf(url)}.png`] : [url]) this.#delete(one);
    KeptFiles.write();
  }

  #save(url: string): void {
    const extension = url.slice(stemOf(url).length).toLowerCase();
    // Names the local file: the hash of the stem plus the extension in lower case, so `.PNG`
    // becomes `.png`. The record holds the same name.
    const md5 = GameGlobal.md5(stemOf(url)) + extension;
    let size = 0;
    const take = (header: Readonly<Record<string, string>> = {}) => {
      // The length can come with the headers or with the reply, in either spelling. The first
      // value above 0 stays, and a missing or unreadable one counts as 0.
      size ||= Number(header['content-length'] ?? header['Content-Length']) || 0;
    };
    const task = GameGlobal.swan?.downloadFile?.({
      url: addressOf(url),
      filePath: KeptFiles.folder + md5,
      enableProfile: false,
      success: ({ statusCode, header }) => {
        // Without a record the url still counts as not kept.
        if (statusCode !== 200) return;
        take(header);
        const encoding = TEXTS.includes(extension) ? 'utf8' : '';
        KeptFiles.files.set(url, {
          md5,
          readyUrl: url,
          size,
          times: clock.now(),
          v: MainVersion.getVNum(url),
          encoding,
        });
        KeptFiles.write();
      },
    });
    task?.onHeadersReceived?.(({ header }) => take(header));
  }

  /** Deletes the oldest copies, once in a run and only when the oldest is a day old. */
  #trim(): void {
    if (this.#trimmed) return;
    this.#trimmed = true;
    const files = [...KeptFiles.files.values()].sort((a, b) => a.times - b.times);
    // Without files this is minus infinity, so the next line returns.
    const age = clock.now() - (files[0]?.times ?? Number.POSITIVE_INFINITY);
    if (age <= (GlobalFlags.isWXTrial ? 1000 : 86_400_000)) return;
    let freed = 0;
    for (const { readyUrl, size } of files) {
      if (freed >= SPARE_BYTES) break;
      // A spared file adds nothing to `freed`, so the loop goes on to younger ones.
      if (this.config.dict.has(readyUrl)) continue;
      this.#delete(readyUrl);
      freed += size;
    }
    KeptFiles.write();
  }

  /**
   * Leaves the writing to the callers, which do it once after their last deletion.
   */
  #delete(url: string): void {
    const file = KeptFiles.files.get(url);
    if (!file) return;
    KeptFiles.files.delete(url);
    GameGlobal.deleteNativeFile?.(file);
  }
}
