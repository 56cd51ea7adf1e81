import { loader, textures } from '../loading/index';
import { timers } from '../time/Timers';
import { FramePicture } from './FramePicture';

/** Plays the frames of an atlas. Raises "loaded" when they are there, and "complete" after the last of a number of passes. */
export class Movie extends FramePicture {
  /** Starts as soon as the frames are there. */
  autoPlay = false;
  #url = '';
  #interval = 100;
  #passes = 0;
  #playing = false;

  /** The address of the atlas. */
  get url(): string {
    return this.#url;
  }
  set url(value: string) {
    if (value === this.#url) return;
    this.#url = value;
    this.frames = [];
    this.#run();
    if (value) loader.load(value, 'atlas', { complete: atlas => atlas && this.#take(value) });
  }

  /** Ms for each frame. */
  get interval(): number {
    return this.#interval;
  }
  set interval(value: number) {
    this.#interval = value;
    this.#run();
  }

  get playing(): boolean {
    return this.#playing;
  }

  /** Plays some times from a frame to the end, each further pass from the first frame; 0 times is for ever. */
  play(passes = 0, from = 0): void {
    this.#passes = passes;
    this.#playing = true;
    this.frame = from;
    this.#run();
  }

  /** Keeps the present frame. */
  stop(): void {
    this.#playing = false;
    this.#run();
  }

  protected override tellOnStage(onStage: boolean): void {
    super.tellOnStage(onStage);
    this.#run();
  }

  protected override destroyed(): void {
    this.url = '';
    this.stop();
  }

  #take(url: string): void {
    if (url !== this.#url) return;
    this.frames = (textures.frames(url) ?? []).flatMap(frame => textures.find(frame) ?? []);
    if (this.autoPlay && !this.#playing) this.play();
    this.#run();
    this.raise('loaded');
  }

  /** It rests while it is off the stage. */
  #run(): void {
    if (this.#playing && this.onStage && this.frames.length) timers.loop(this.#interval, this, this.#next);
    else timers.clear(this, this.#next);
  }

  #next(): void {
    const goesOn = this.frame + 1 < this.frames.length;
    if (goesOn) {
      this.frame++;
    } else if (this.#passes === 1) {
      this.stop();
      this.raise('complete');
    } else {
      if (this.#passes) this.#passes--;
      this.frame = 0;
    }
  }
}
