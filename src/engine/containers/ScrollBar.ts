import type { Axis } from '../display/axis';
import type { DisplayNode } from '../display/DisplayNode';
import { Dispatcher } from '../events/Dispatcher';
import { clock } from '../time/clock';
import { timers } from '../time/Timers';
import { glideOn, overrun } from './glide';

/** How much of the way past an end the content follows the pointer. */
const ELASTIC_SHARE = 0.4;

/** Moves that come closer together tell no speed: a busy browser hands over several at once. */
const SHORTEST_MOVE_MS = 10;

const easeOut = (share: number) => share * (2 - share);

/** How far a panel or list is scrolled in one direction, and how it moves. Raises "change". */
export class ScrollBar extends Dispatcher {
  /** Whether the content can be dragged. */
  touchEnabled = true;
  wheelEnabled = true;
  /** Whether the content can be pulled past its ends, and springs back. */
  elastic = true;
  /** Whether the content runs on after it was let go. */
  inertia = true;
  /** How far one press of an arrow should go. */
  step = 100;

  readonly #length: () => number;
  #position = 0;
  #speed = 0;
  #motion: ((ms: number) => boolean) | null = null;
  #movedAt = 0;
  /** The position at that time. */
  #movedFrom = 0;
  #held = false;

  constructor(
    readonly axis: Axis,
    /** The box on whose content it acts. */
    readonly box: DisplayNode,
    length: () => number,
  ) {
    super();
    this.#length = length;
  }

  /** How long the content is, and how much of it the box shows. */
  get length(): number {
    return this.#length();
  }
  get room(): number {
    return this.box[this.axis.size];
  }

  /** The last place that can be scrolled to. */
  get max(): number {
    return Math.max(this.length - this.room, 0);
  }

  /** 0 to `max`. Setting it stops what moves. */
  get value(): number {
    return this.#position - overrun(this.#position, this.max);
  }
  set value(value: number) {
    this.stop();
    this.#moveTo(value || 0, false);
  }

  /** Where the content stands: the value, or a place past an end while the player pulls it there. */
  get offset(): number {
    return this.#position;
  }

  /** How fast the content runs, in pixels a ms. */
  get speed(): number {
    return this.#motion ? this.#speed : 0;
  }

  /** Scrolls to a place, at once or in some ms. */
  scrollTo(value: number, ms = 0): void {
    if (ms <= 0) {
      this.value = value;
      return;
    }
    const from = this.value;
    let passed = 0;
    this.#move(frame => {
      passed += frame;
      this.#moveTo(from + (value - from) * easeOut(Math.min(passed / ms, 1)), false);
      return passed < ms;
    });
  }

  /** Ends any movement. Content past an end goes back to it. */
  stop(): void {
    timers.clear(this, this.#frame);
    this.#motion = null;
    this.#held = false;
    this.#speed = 0;
    this.#moveTo(this.#position, false);
  }

  /** Whether there is room to move by some pixels, or by a part of them. */
  canMove(by: number): boolean {
    return by < 0 ? this.value > 0 : this.value < this.max;
  }

  /** The pointer has caught the content. It stays where it is until it is pulled or let go. */
  hold(): void {
    timers.clear(this, this.#frame);
    this.#motion = null;
    this.#held = true;
    this.#speed = 0;
    this.#movedAt = clock.steady();
    this.#movedFrom = this.#position;
  }

  /** The content follows the pointer to a place, and less willingly past its ends. */
  pullTo(place: number): void {
    this.#held = true;
    const over = overrun(place, this.max);
    this.#moveTo(this.elastic ? place - over * (1 - ELASTIC_SHARE) : place, this.elastic);
    const ms = clock.steady() - this.#movedAt;
    if (ms < SHORTEST_MOVE_MS) return;
    this.#speed = 0.3 * this.#speed + (0.7 * (this.#position - this.#movedFrom)) / ms;
    this.#movedAt = clock.steady();
    this.#movedFrom = this.#position;
  }

  /** The pointer has let the content go: it runs on, or springs back. */
  letGo(): void {
    if (!this.#held) return;
    this.#held = false;
    const rested = clock.steady() - this.#movedAt > 100;
    const glide = { position: this.#position, speed: this.inertia && !rested ? this.#speed : 0 };
    if (!glide.speed && !overrun(glide.position, this.max)) return;
    this.#move(ms => {
      const moves = glideOn(glide, { max: this.max, elastic: this.elastic }, ms);
      this.#speed = glide.speed;
      this.#moveTo(glide.position, true);
      return moves;
    });
  }

  /** The content or its room may have another length. */
  rangeChanged(): void {
    if (!this.#motion && !this.#held) this.#moveTo(this.#position, false);
  }

  #moveTo(position: number, mayOverrun: boolean): void {
    const next = mayOverrun ? position : position - overrun(position, this.max);
    if (next === this.#position) return;
    this.#position = next;
    this.raise('change');
  }

  #move(motion: (ms: number) => boolean): void {
    this.#held = false;
    this.#motion = motion;
    this.#movedAt = clock.steady();
    timers.frameLoop(1, this, this.#frame);
  }

  #frame(): void {
    const ms = clock.steady() - this.#movedAt;
    this.#movedAt = clock.steady();
    const motion = this.#motion;
    if (motion && !motion(ms) && this.#motion === motion) this.stop();
  }
}
