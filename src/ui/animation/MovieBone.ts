import { log } from '#core/globals';
import { DisplayNode, type Handler } from '#engine';
import { BorrowedBone } from './BorrowedBone';
import { restoreLooks } from './restoreLooks';

const PRIORITY = 3;

/**
 * Plays the first animation of a skeleton. Raises "loaded" when its files are there or lost, and "complete" after its
 * last round, when it hides. One that was looping when it left the stage goes on when it comes back.
 */
export class MovieBone extends DisplayNode {
  static readonly classType = 'com.controls.MovieBone';

  isPlaying = false;
  /** Rounds that are left; 0 or less goes on for ever. */
  playCount = 0;
  // Each is run once.
  loadedCallBack: Handler | null = null;
  playEndCallBack: Handler | null = null;

  readonly #borrowed = new BorrowedBone(
    () => this.#onLoaded(),
    () => this.#onLost(),
  );
  #source = '';
  #playSpeed = 1;
  #start = 0;
  #resumes = false;

  constructor() {
    super();
    this.on('enter', this, this.#enter).on('leave', this, this.#leave);
  }

  /** The address of the skeleton file. */
  get source(): string {
    return this.#source;
  }
  set source(value: string) {
    if (value === this.#source) return;
    this.#source = value;
    this.#borrowed.giveBack();
    if (value) this.#ask();
    else this.stop();
  }

  /** 1 is the speed of the file. */
  get playSpeed(): number {
    return this.#playSpeed;
  }
  set playSpeed(value: number) {
    this.#playSpeed = value;
    if (this.#borrowed.bone) this.#borrowed.bone.playbackRate = value;
  }

  /** So many times, 0 without end, the first time from some ms on. What is still loading begins when it is there. */
  play(count = 0, visible = true, start = 0): void {
    this.playCount = count;
    this.visible = visible;
    this.isPlaying = true;
    this.#start = start;
    this.#borrowed.bone?.play(0, count <= 0, true, start);
  }

  stop(visible = false): void {
    this.#borrowed.bone?.stop();
    this.isPlaying = false;
    this.visible = visible;
  }

  /** As if new, for its next use. */
  dispose(): void {
    this.#resumes = false;
    this.loadedCallBack = this.playEndCallBack = null;
    this.source = '';
    this.playCount = 1;
    restoreLooks(this);
  }

  protected override destroyed(): void {
    this.#borrowed.giveBack();
  }

  #ask(): void {
    this.#borrowed.ask(this.#source, this.#source, PRIORITY);
  }

  #onLoaded(): void {
    const bone = this.addChild(this.#borrowed.bone!);
    bone.playbackRate = this.#playSpeed;
    bone.on('stopped', this, this.#endRound);
    if (this.isPlaying) this.play(this.playCount, this.visible, this.#start);
    this.#tellLoaded();
  }

  #onLost(): void {
    log('IOError', `MovieBitmap特效加载失败${this.#source}`);
    this.#tellLoaded();
  }

  #tellLoaded(): void {
    const { loadedCallBack } = this;
    this.loadedCallBack = null;
    loadedCallBack?.run();
    this.raise('loaded');
  }

  #endRound(): void {
    if (--this.playCount > 0) {
      this.#borrowed.bone?.play(0);
      return;
    }
    this.stop();
    const { playEndCallBack } = this;
    this.playEndCallBack = null;
    playEndCallBack?.run();
    this.raise('complete');
  }

  #enter(): void {
    if (this.#source) this.#ask();
    if (this.#resumes) this.play();
    this.#resumes = false;
  }

  #leave(): void {
    this.#resumes = this.isPlaying && this.playCount <= 0;
    if (this.isPlaying) this.stop();
    this.#borrowed.giveBack();
  }
}
