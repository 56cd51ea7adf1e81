import type { Texture } from 'pixi.js';
import type { LoadItem } from '#core/resources/LoadItem';
import { wqResManager } from '#core/resources/wqResManager';
import { TimerManager } from '#core/schedule/TimerManager';
import { loader, plainUrl, textures } from '#engine';

function releaseUnused(this: wqResManager, url: string): void {
  if (!this.getMovieUseCount(url)) this.remove(url);
}

/**
 * The atlas, or the single picture, that a movie takes its frames from. It counts as in use while the movie holds it,
 * and is released some time after the last movie has let go.
 */
export class MovieSource {
  url = '';
  #priority = 0;
  #waits = false;
  #isHeld = false;

  constructor(
    /** How long the frames are kept after their last use, in ms. */
    private readonly keepTime: number,
    /** Takes the frames, or null when they are lost. */
    private readonly arrived: (frames: readonly Texture[] | null) => void,
  ) {}

  /** The frames are on their way. */
  get waits(): boolean {
    return this.#waits;
  }

  /** Turns to another file, or to none. */
  change(url: string, priority = 0): void {
    const old = this.url;
    this.cancel();
    this.url = plainUrl(url);
    this.#priority = priority;
    if (old !== this.url) this.#releaseLater(old);
  }

  /** Asks for the frames. Those of a file that is there arrive at once. Lost ones still come if the movie holds them. */
  request(): void {
    if (!this.url) return;
    const isLost = loader.lost.rests(this.url);
    this.#waits = !isLost;
    if (!isLost || this.#isHeld) {
      const kind = this.url.includes('.png') ? 'image' : 'atlas';
      const onError = isLost ? null : this.request;
      wqResManager.instance.add(this.url, kind, this.#priority, this.#arrive, this, null, -1, null, onError);
    }
    if (isLost) this.arrived(null);
  }

  /** Frames that are still on their way do not matter any more. */
  cancel(): void {
    this.#waits = false;
    wqResManager.instance.removeEnd(this.url, this.#arrive, this);
  }

  hold(): void {
    this.#isHeld = true;
    wqResManager.instance.addMovieList(this);
  }

  letGo(): void {
    this.#isHeld = false;
    this.cancel();
    wqResManager.instance.removeMovieList(this);
    this.#releaseLater(this.url);
  }

  /** Lets go without keeping the frames for another movie. */
  drop(): void {
    this.#isHeld = false;
    this.cancel();
    const manager = wqResManager.instance;
    manager.removeMovieList(this);
    releaseUnused.call(manager, this.url);
  }

  /** Each file has one timer, which starts anew whenever a movie leaves the file. */
  #releaseLater(url: string): void {
    const manager = wqResManager.instance;
    if (manager.getMovieUseCount(url) || !manager.hasResItem(url)) return;
    TimerManager.setTimeout(releaseUnused, manager, this.keepTime, url, true).push(url);
  }

  #arrive({ url, data }: LoadItem): void {
    this.#waits = false;
    const frames = (data ?? [url]).map(frame => textures.find(frame));
    this.arrived(frames.filter(frame => frame !== undefined));
  }
}
