import { MathUtil, type Point } from '#core/objects/MathUtil';
import { RunScope } from '#core/schedule/RunScope';
import { AnimEffect } from '#ui/effects/AnimEffect';
import { isSamePlace, timeFor } from '../places';

export interface FlightOptions {
  /** Before the flight begins, in ms. */
  readonly delay?: number;
  /** From the beginning of the flight until the unit shows. */
  readonly showDelay?: number;
  /** It shows already while it waits. */
  readonly showOnDelay?: boolean;
}

const USUAL_SPEED = 50;

/** An effect that flies in a straight line. */
export class Particle extends AnimEffect {
  static override readonly classType: string = 'com.scene.magic.unit.Particle';

  /** Called once when the unit is disposed, which is on arrival after `fly`. */
  moveCompleted?: () => void;

  #flight?: RunScope;

  /** Flies at a speed in pixels a second, and ends on arrival. */
  fly(from: Point, to: Point, speed = USUAL_SPEED, options: FlightOptions = {}): void {
    const end = this.headFor(from, to);
    const ms = timeFor(MathUtil.getDistance(from, end), speed);
    this.travel(from, end, ms, options, () => this.flyComplete());
  }

  /** Flies in so many ms. It stays where it arrives. */
  move2(from: Point, to: Point, ms: number, onDone: () => void, options: FlightOptions = {}): void {
    this.travel(from, this.headFor(from, to), ms, options, onDone);
  }

  /** Ends it some ms from now, unless it flies on before. */
  disappearAfter(ms: number): void {
    this.#flight?.after(ms, () => this.dispose());
  }

  flyComplete(): void {
    this.playComplete(true);
  }

  override dispose(): void {
    const { moveCompleted } = this;
    this.moveCompleted = undefined;
    super.dispose();
    moveCompleted?.();
  }

  /** Its flight says when it is over, however short its animation is. */
  protected override get staysAtEnd(): boolean {
    return !this.timeOut;
  }

  /** Hook: prepares for a flight, and says where that ends. */
  protected headFor(_from: Point, to: Point): Point {
    return to;
  }

  /** Begins a flight in place of the one before. What else is to end with it may join the scope that this returns. */
  protected travel(from: Point, to: Point, ms: number, options: FlightOptions, complete: () => void): RunScope {
    const { delay = 0, showDelay = 0, showOnDelay = false } = options;
    this.#flight?.end();
    const flight = (this.#flight = new RunScope());
    this.move(from.x, from.y);
    this.visible = false;
    if (showOnDelay || delay + showDelay <= 0) this.#appear();
    else flight.after(delay + showDelay, () => this.#appear());
    flight.tween<Point>(this, { x: to.x, y: to.y }, isSamePlace(from, to) ? 0 : ms, { delay, complete });
    return flight;
  }

  protected override onClearHander(): void {
    this.#flight?.end();
    this.#flight = undefined;
    super.onClearHander();
  }

  #appear(): void {
    this.visible = true;
    if (!this.isPlaying) this.start();
  }
}
