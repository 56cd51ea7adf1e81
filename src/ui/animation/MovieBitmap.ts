import type { Texture } from 'pixi.js';
import { log } from '#core/globals';
import { LoadPriority } from '#core/resources/LoadPriority';
import { type DrawCommand, isReady, type Listener, plainUrl, trimOf } from '#engine';
import { GraphicsCmdUtil } from './GraphicsCmdUtil';
import { Movie } from './Movie';
import { MovieSource } from './MovieSource';
import { hasRound, moveOn } from './Playhead';
import { restoreLooks } from './restoreLooks';
import { SharedTextures } from './SharedTextures';

const KEEP_MS = 5000;

/**
 * Plays the frames of an atlas. Raises "complete" when they have been loaded or lost.
 *
 * The frames' top left corner stands at its place; `centerX` and `centerY` put their middle there, some pixels away.
 * Off the stage it rests: leaving counts as the end of its last round, and one that was looping begins anew on return.
 */
export class MovieBitmap extends Movie {
  static readonly classType: string = 'com.controls.MovieBitmap';
  static {
    for (const edge of ['centerX', 'centerY'] as const) {
      Object.defineProperty(this.prototype, edge, {
        get(this: MovieBitmap) {
          return this.#middle[edge];
        },
        set(this: MovieBitmap, value: number | undefined) {
          this.#middle[edge] = Number.isNaN(value) ? undefined : value;
          this.#align();
        },
      });
    }
  }

  /** Plays as soon as the frames are there. */
  autoPlay = false;
  /** Called once, when the frames are there. */
  loadedCallBack: Listener | null = null;
  loadedCaller: object | null = null;
  loadedParams: readonly unknown[] | null = null;

  readonly #source = new MovieSource(KEEP_MS, frames => this.#arrive(frames));
  readonly #middle: { centerX?: number; centerY?: number } = {};
  #frames: readonly Texture[] = [];
  #command: DrawCommand | null = null;
  #offsetX = 0;
  #offsetY = 0;
  #backwards = false;
  #hasLeft = false;
  /** It was looping when it left the stage. */
  #resumes = false;

  constructor() {
    super();
    this.on('enter', this, this.#enter).on('leave', this, this.#leave);
  }

  /** The address of the atlas. */
  get source(): string {
    return this.#source.url;
  }
  set source(value: string) {
    this.loadAtlas(value);
  }

  get url(): string {
    return this.#source.url;
  }

  /** What is shown already is not loaded again. */
  loadAtlas(url: string, priority = LoadPriority.THING_EFFECT): void {
    const source = this.#source;
    if (plainUrl(url) === source.url && (source.waits || this.#frames.length)) return;
    source.change(url, priority);
    this.dataProvider = null;
    if (!url) this.stop();
    if (this.onStage) source.hold();
    source.request();
  }

  /** The frames in order. They may be given directly, in place of an atlas. */
  get dataProvider(): readonly Texture[] | null {
    return this.#frames.length ? this.#frames : null;
  }
  set dataProvider(frames: readonly Texture[] | null | undefined) {
    this.#frames = frames ?? [];
    this.#align();
    if (!this.#frames.length) {
      this.#erase();
      return;
    }
    if (this.currentIndex >= this.totalFrame) this.currentIndex = 0;
    this.#show(this.currentIndex);
    if (this.totalFrame === 1) this.stop();
  }

  get totalFrame(): number {
    return this.#frames.length;
  }

  get offsetX(): number {
    return this.#offsetX;
  }
  get offsetY(): number {
    return this.#offsetY;
  }

  /** The middle of the frames stands at the movie's place. */
  get alignCenter(): boolean {
    return this.centerX === 0 && this.centerY === 0;
  }
  set alignCenter(value: boolean) {
    this.centerX = this.centerY = value ? 0 : undefined;
  }

  /** From the first frame on, so many times; 0 never ends. */
  play(count = 0): void {
    this.currentIndex = 0;
    this.#start(count, false);
  }

  /** Rests on the present frame. */
  stop(): void {
    this.#resumes = false;
    this.halt();
  }

  gotoAndPlay(frame: number, count = 0): void {
    this.currentIndex = frame;
    this.#show(frame);
    this.#start(count, false);
  }

  gotoAndStop(frame: number): void {
    if (this.#show(frame)) this.currentIndex = frame;
    this.stop();
  }

  /** Backwards from a frame, or from the last one. */
  reversePlayFrom(frame = -1, count = 0): void {
    this.currentIndex = frame >= 0 ? frame : this.totalFrame - 1;
    this.#show(this.currentIndex);
    this.#start(count, true);
  }

  /** Gives up frames and callback. In full, it is then as if new. */
  dispose(full = false): void {
    this.stop();
    this.forgetCallBack();
    this.dataProvider = null;
    this.currentIndex = 0;
    this.#source.drop();
    if (full) {
      this.#source.change('');
      this.alignCenter = false;
      restoreLooks(this);
    }
    this.#hasLeft = this.#resumes = false;
  }

  protected update(now: number): void {
    const { totalFrame } = this;
    const backwards = this.#backwards;
    if (totalFrame < 2 || now < this.nextRenderTime) return;
    if (!hasRound(this, totalFrame, backwards)) {
      this.stop();
      this.complete();
      return;
    }
    this.#show(this.currentIndex);
    moveOn(this, now, backwards);
  }

  protected override destroyed(): void {
    this.dispose();
    super.destroyed();
  }

  #start(count: number, backwards: boolean): void {
    this.playCount = count;
    this.#backwards = backwards;
    if (this.totalFrame === 1) this.isPlaying = true;
    else this.run();
  }

  #arrive(frames: readonly Texture[] | null): void {
    if (frames) this.#take(frames);
    else log('IOError', `MovieBitmap特效加载失败${this.url}`);
    this.raise('complete');
  }

  #take(frames: readonly Texture[]): void {
    this.dataProvider = frames;
    const { loadedCallBack, loadedCaller, loadedParams } = this;
    this.loadedCallBack = this.loadedCaller = this.loadedParams = null;
    loadedCallBack?.apply(loadedCaller, (loadedParams ?? []) as never[]);
    if (this.autoPlay) this.play();
  }

  #enter(): void {
    const [first] = this.#frames;
    this.#source.hold();
    if (this.#hasLeft || !first || !isReady(first)) this.#source.request();
    if (this.#resumes) this.play();
    this.#hasLeft = this.#resumes = false;
  }

  #leave(): void {
    const loops = this.isPlaying && this.playCount <= 0;
    this.stop();
    this.#hasLeft = true;
    this.#resumes = loops;
    this.#source.letGo();
    this.complete();
  }

  #align(): void {
    const { centerX, centerY } = this.#middle;
    const [first] = this.#frames;
    const full = first && trimOf(first);
    this.#offsetX = full && centerX !== undefined ? Math.round(centerX - full.width / 2) : 0;
    this.#offsetY = full && centerY !== undefined ? Math.round(centerY - full.height / 2) : 0;
  }

  #show(index: number): boolean {
    const frame = this.#frames[index];
    if (!frame) return false;
    const { x, y } = trimOf(frame);
    const command = (this.#command ??= GraphicsCmdUtil.addTexture(this.graphics, SharedTextures.emptyTexture));
    command.texture = frame;
    command.position.set(x + this.#offsetX, y + this.#offsetY);
    return true;
  }

  #erase(): void {
    if (this.#command) this.graphics.clear();
    this.#command = null;
  }
}
