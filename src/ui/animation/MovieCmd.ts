import type { Texture } from 'pixi.js';
import { DebugAlert } from '#core/DebugAlert';
import { catalogText, isNumber } from '#core/globals';
import { LoadPriority } from '#core/resources/LoadPriority';
import { FrameManager } from '#core/schedule/FrameManager';
import { Dispatcher, type DrawCommand, DrawList, type Listener, plainUrl, trimOf } from '#engine';
import { MovieSource } from './MovieSource';
import { hasRound, moveOn, type Playhead } from './Playhead';
import { SharedTextures } from './SharedTextures';

const KEEP_MS = 10_000;
const PLAIN = { alpha: 1, rotation: 0, scale: 1, pivot: 0 };

/**
 * Plays the frames of an atlas through one draw command, so that many small movies need no node of their own. Raises
 * "complete" when its frames have been loaded or lost.
 *
 * The picture of a text may be animated too: it changes its looks and size only and stays where the text has it.
 */
export class MovieCmd extends Dispatcher implements Playhead {
  static readonly classType = 'com.controls.MovieCmd';

  declare alpha: number;
  /** Degrees. This and the next two need a command with a matrix. */
  declare rotation: number;
  declare scale: number;
  declare pivot: number;
  static {
    for (const look of Object.keys(PLAIN) as (keyof typeof PLAIN)[]) {
      Object.defineProperty(this.prototype, look, {
        get(this: MovieCmd) {
          return this.#looks[look];
        },
        set(this: MovieCmd, value: number) {
          this.#looks[look] = value;
          this.#apply();
        },
      });
    }
  }

  currentIndex = 0;
  playCount = 0;
  rateGapTime = 80;
  nextRenderTime = 0;
  isPlaying = false;
  /** Puts the middle of each frame at the place, also where frames differ in size. */
  alignBottom = false;

  /** Called at the end of the last round. The picture is gone by then; without a callback the last frame stays. */
  completeCallBack: Listener | null = null;
  completeCaller: object | null = null;
  completeParams: readonly unknown[] | null = null;

  /** Whatever the user wants to remember with the movie. */
  graphicsOwner: object | null = null;
  param: unknown = null;

  readonly #source = new MovieSource(KEEP_MS, frames => this.#arrive(frames));
  #frames: readonly Texture[] = [];
  #shown: Texture | null = null;
  #backwards = false;
  #x = 0;
  #y = 0;
  #centerX: number | undefined;
  #centerY: number | undefined;
  #offsetX = 0;
  #offsetY = 0;
  #width = 0;
  #height = 0;
  readonly #looks = { ...PLAIN };

  constructor(public cmd: DrawCommand | null = null) {
    super();
  }

  get url(): string {
    return this.#source.url;
  }

  /** Takes the frames from an atlas, or a still picture from a file. */
  loadAtlas(url: string, priority = LoadPriority.THING_EFFECT): void {
    if (!this.cmd) return;
    const source = this.#source;
    if (plainUrl(url) !== source.url) {
      source.change(url, priority);
      this.#frames = [];
      this.bitmapData = null;
    }
    if (!url) {
      this.stop();
      return;
    }
    source.hold();
    source.request();
  }

  get dataProvider(): readonly Texture[] | null {
    return this.#frames.length ? this.#frames : null;
  }
  set dataProvider(frames: readonly Texture[] | null | undefined) {
    this.#frames = frames ?? [];
    if (this.#frames.length) {
      this.#begin();
    } else {
      this.bitmapData = null;
      this.stop();
    }
  }

  get totalFrame(): number {
    return this.#frames.length;
  }

  /** What is shown now. It may be set directly; none takes no room. */
  get bitmapData(): Texture | null {
    return this.#shown;
  }
  set bitmapData(frame: Texture | null) {
    this.#shown = frame;
    if (frame) this.#apply();
    else this.#blank()?.setSize(0);
  }

  /** Where the frames are drawn; set the place, and read it with the shift that centring adds. */
  get x(): number {
    return this.#offsetX;
  }
  set x(value: number) {
    this.#x = this.#checked(value, 3210);
    this.#align();
  }
  get y(): number {
    return this.#offsetY;
  }
  set y(value: number) {
    this.#y = this.#checked(value, 3211);
    this.#align();
  }
  get offsetX(): number {
    return this.#offsetX;
  }
  get offsetY(): number {
    return this.#offsetY;
  }

  /** The middle of the frames stands so many pixels from the place. */
  get centerX(): number | undefined {
    return this.#centerX;
  }
  set centerX(value: number | undefined) {
    this.#centerX = value;
    this.#align();
  }
  get centerY(): number | undefined {
    return this.#centerY;
  }
  set centerY(value: number | undefined) {
    this.#centerY = value;
    this.#align();
  }
  set alignCenter(value: boolean) {
    this.centerX = this.centerY = value ? 0 : undefined;
  }

  /** 0 leaves the frames their own size. */
  get width(): number {
    return this.cmd?.width ?? 0;
  }
  set width(value: number) {
    this.#width = value;
    this.#apply();
  }
  get height(): number {
    return this.cmd?.height ?? 0;
  }
  set height(value: number) {
    this.#height = value;
    this.#apply();
  }

  /** On from the present frame, so many rounds; 0 never ends. */
  play(count = 0): void {
    this.gotoAndPlay(this.currentIndex, count);
  }

  gotoAndPlay(index: number, count = 0): void {
    this.#start(index, count, false);
  }

  /** Backwards from a frame, or from the last one. */
  reversePlayFrom(index = -1, count = 0): void {
    this.#start(index, count, true);
  }

  /** Rests on a frame; below 0 on the last one. */
  gotoAndStop(index: number): void {
    this.#halt();
    this.currentIndex = index < 0 ? Math.max(0, this.totalFrame - 1) : index;
    const frame = this.#frames[this.currentIndex];
    if (frame) this.bitmapData = frame;
  }

  /** Stops and shows nothing. */
  stop(): void {
    this.#halt();
    this.#blank();
  }

  /** Shows nothing and lets go of the atlas. */
  clear(): void {
    this.bitmapData = null;
    this.stop();
    this.#source.letGo();
  }

  /** Back to how it was made, without touching the command, which may be somebody else's by now. */
  dispose(): void {
    this.cmd = null;
    this.clear();
    this.#source.change('');
    this.#frames = [];
    this.graphicsOwner = this.param = null;
    this.completeCallBack = this.completeCaller = this.completeParams = null;
    this.currentIndex = this.playCount = this.nextRenderTime = 0;
    this.alignBottom = this.alignCenter = false;
    this.x = this.y = this.width = this.height = 0;
    Object.assign(this.#looks, PLAIN);
  }

  #start(index: number, count: number, backwards: boolean): void {
    this.currentIndex = index;
    this.playCount = count;
    this.#backwards = backwards;
    this.isPlaying = true;
    if (this.totalFrame) this.#begin();
  }

  /** The frames are there: shows the present one, and goes on from it if the movie plays. */
  #begin(): void {
    const { totalFrame, currentIndex } = this;
    if (currentIndex < 0) this.currentIndex = totalFrame - 1;
    else if (currentIndex >= totalFrame) this.currentIndex = 0;
    this.bitmapData = this.#frames[this.currentIndex]!;
    this.#align();
    if (!this.cmd) console.warn('MovieCmd的cmd不能为空');
    else if (this.isPlaying) FrameManager.instance.addFrameHandler(this.#step, this);
  }

  #halt(): void {
    this.isPlaying = false;
    FrameManager.instance.removeFrameHandler(this.#step, this);
  }

  #step(now: number): void {
    const { totalFrame, completeCallBack } = this;
    const backwards = this.#backwards;
    if (!this.cmd) return void DebugAlert.alert_message('movieCmd的cmd不能为空');
    if (totalFrame === 1) this.#halt();
    if (totalFrame < 2 || now < this.nextRenderTime) return;
    if (!hasRound(this, totalFrame, backwards)) {
      this.stop();
      completeCallBack?.apply(this.completeCaller, (this.completeParams ?? []) as never[]);
      if (completeCallBack) return;
    }
    this.bitmapData = this.#frames[this.currentIndex]!;
    moveOn(this, now, backwards);
  }

  #arrive(frames: readonly Texture[] | null): void {
    if (frames) this.dataProvider = frames;
    this.raise('complete');
  }

  #checked(value: number, warning: number): number {
    if (isNumber(value)) return value;
    DebugAlert.alert_message(catalogText(warning) + value);
    return 0;
  }

  #align(): void {
    const full = this.#shown && trimOf(this.#shown);
    const shift = (middle: number | undefined, size = 0) =>
      full && isNumber(middle) ? Math.round(middle - size / 2) : 0;
    this.#offsetX = this.#x + shift(this.#centerX, full?.width);
    this.#offsetY = this.#y + shift(this.#centerY, full?.height);
    this.#apply();
  }

  #blank(): DrawCommand | null {
    if (this.cmd) this.cmd.texture = SharedTextures.headEmpty;
    return this.cmd;
  }

  #apply(): void {
    const { cmd } = this;
    const frame = this.#shown;
    if (!cmd || !frame) return;
    cmd.texture = frame;
    cmd.setSize(this.#width || frame.width, this.#height || frame.height);
    if (cmd.parent instanceof DrawList) this.#place(cmd, frame);
  }

  #place(cmd: DrawCommand, frame: Texture): void {
    const { x, y, width, height } = trimOf(frame);
    const share = this.alignBottom ? 0.5 : 0;
    cmd.position.set(this.#offsetX + x - share * width, this.#offsetY + y - share * height);
    const { alpha, rotation, scale, pivot } = this.#looks;
    cmd.alpha = alpha;
    cmd.matrix
      ?.identity()
      .translate(pivot, pivot)
      .scale(scale, scale)
      .rotate((rotation * Math.PI) / 180);
  }
}
