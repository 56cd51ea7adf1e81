import { ACROSS, type Axis, DOWN } from '../display/axis';
import { type PointerInfo, pointer } from '../display/Pointer';
import { type Callback, runCallback } from './Callback';
import { companionSkin } from './companionSkin';
import { Picture } from './Picture';
import { Skinned } from './Skinned';
import type { Direction } from './TabBar';

/**
 * Chooses a number by a bar on a track. The track "x.png" has its bar in "x$bar.png". Raises "change" with the
 * value, and "release" when the player lets go.
 */
export class Slider extends Skinned {
  static readonly skinParts = ['bar'];

  changeHandler: Callback<[value: number]> = null;

  #bar = this.addChild(new Picture());
  #direction: Direction = 'horizontal';
  #min = 0;
  #max = 100;
  #value = 0;
  #step = 1;
  /** Where the bar stands while the player holds it, and where on it the pointer does. */
  #held: { touchId: number; place: number; grip: number } | null = null;

  constructor() {
    super();
    this.#bar.centerY = 0;
  }

  override get skin(): string {
    return super.skin;
  }
  override set skin(value: string) {
    super.skin = value;
    this.#bar.skin = companionSkin(value, 'bar');
  }

  get direction(): Direction {
    return this.#direction;
  }
  set direction(value: Direction) {
    this.#direction = value;
    this.#bar.centerX = this.#bar.centerY = undefined;
    if (value === 'horizontal') this.#bar.centerY = 0;
    else this.#bar.centerX = 0;
    this.resized();
  }

  get min(): number {
    return this.#min;
  }
  set min(value: number) {
    this.#min = value;
    this.#value = Math.max(this.#value, value);
    this.resized();
  }
  get max(): number {
    return this.#max;
  }
  set max(value: number) {
    this.#max = value;
    this.#value = Math.min(this.#value, value);
    this.resized();
  }
  /** Values are multiples of it. */
  get step(): number {
    return this.#step;
  }
  set step(value: number) {
    this.#step = value;
    this.resized();
  }

  /**
   * Setting it always tells of a change, also to the same value. One outside the range stands until the end of the
   * frame, so that the range may be set after it.
   */
  get value(): number {
    return this.#value;
  }
  set value(value: number) {
    this.#value = Math.round(value / this.#step) * this.#step;
    this.resized();
    this.raise('change', this.#value);
    runCallback(this.changeHandler, this.#value);
  }

  protected override pointed(event: PointerInfo): void {
    if (event.type !== 'press') return;
    const { place, size } = this.#axis;
    const bar = this.#bar;
    const grip = event.target === bar ? this.#pointerPlace - bar[place] : bar[size] / 2;
    this.#held = { touchId: event.touchId, place: bar[place], grip };
    pointer.on('move', this, this.#drag).on('release', this, this.#letGo);
    this.#drag(event);
  }

  protected override tellOnStage(onStage: boolean): void {
    super.tellOnStage(onStage);
    if (!onStage) this.#drop();
  }

  protected override fit(): void {
    super.fit();
    this.#value = Math.max(Math.min(this.#value, this.#max), this.#min);
    const range = this.#max - this.#min;
    const share = range ? (this.#value - this.#min) / range : 0;
    this.#bar[this.#axis.place] = this.#held?.place ?? share * this.#room;
  }

  get #axis(): Axis {
    return this.#direction === 'horizontal' ? ACROSS : DOWN;
  }
  /** How far the bar can go. */
  get #room(): number {
    const { size } = this.#axis;
    return Math.max(this[size] - this.#bar[size], 0);
  }
  get #pointerPlace(): number {
    return this.fromStage(pointer)[this.#axis.place];
  }

  #drag({ touchId }: PointerInfo): void {
    const held = this.#held;
    const room = this.#room;
    if (touchId !== held?.touchId || !room) return;
    held.place = Math.min(Math.max(this.#pointerPlace - held.grip, 0), room);
    this.resized();
    const steps = Math.round(((this.#max - this.#min) * held.place) / room / this.#step);
    const value = Math.min(this.#min + steps * this.#step, this.#max);
    if (value !== this.#value) this.value = value;
  }

  #letGo({ touchId, target }: PointerInfo): void {
    if (touchId !== this.#held?.touchId) return;
    this.#drop();
    // Over the slider the pointer's own "release" follows.
    if (!target || !this.contains(target)) this.raise('release');
  }

  #drop(): void {
    this.#held = null;
    pointer.offCaller(this);
    this.resized();
  }
}
