import { textures } from '../loading/index';
import { timers } from '../time/Timers';
import { controlDefaults } from './defaults';
import { Skinned } from './Skinned';

/** One of the equal parts that its skin is cut into, row by row. It can play them all. */
export class Clip extends Skinned {
  #columns = 1;
  #rows = 1;
  #frame = 0;
  #interval = controlDefaults.clipInterval;
  #playing = false;

  get columns(): number {
    return this.#columns;
  }
  set columns(value: number) {
    this.#columns = value;
    this.skinChanged();
  }
  get rows(): number {
    return this.#rows;
  }
  set rows(value: number) {
    this.#rows = value;
    this.skinChanged();
  }

  /** Which part is shown, from 0. */
  get frame(): number {
    return this.#frame;
  }
  set frame(value: number) {
    this.#frame = value;
    this.skinChanged();
  }

  /** Ms between two parts while it plays. */
  get interval(): number {
    return this.#interval;
  }
  set interval(value: number) {
    this.#interval = value;
    this.#run();
  }

  /** Shows the parts one after the other, over and over. It rests while it is off the stage. */
  get playing(): boolean {
    return this.#playing;
  }
  set playing(value: boolean) {
    this.#playing = value;
    this.#run();
  }

  protected override skinChanged(): void {
    this.resized();
  }

  protected override tellOnStage(onStage: boolean): void {
    super.tellOnStage(onStage);
    this.#run();
  }

  protected override measureWidth(): number {
    return super.measureWidth() / this.#columns;
  }
  protected override measureHeight(): number {
    return super.measureHeight() / this.#rows;
  }

  protected override fit(): void {
    this.drawSkin(textures.cells(this.skin, this.#columns, this.#rows)[this.#frame]);
    super.fit();
  }

  protected override destroyed(): void {
    this.playing = false;
    super.destroyed();
  }

  #run(): void {
    if (this.#playing && this.onStage) timers.loop(this.#interval, this, this.#next);
    else timers.clear(this, this.#next);
  }

  #next(): void {
    this.frame = (this.#frame + 1) % (this.#columns * this.#rows);
  }
}
