import { IdGenerator } from '#core/schedule/IdGenerator';
import { TimerManager } from '#core/schedule/TimerManager';
import { TweenMin } from '#core/tween/TweenMin';
import { TweenMove } from '#core/tween/TweenMove';
import { type Callback, type DisplayNode, runCallback, timers } from '#engine';
import { bothScales, loopMoves, loopTurns, moveTo } from './moves';
import { Shake } from './Shake';

/** A place in the parent of what flies there. */
export type FlightTarget = { readonly x: number; readonly y: number } | readonly [x: number, y: number];

export interface FlightOptions {
  /** How large it is when it arrives. Below 1 it shrinks about its middle. */
  scale?: number;
  end?: Callback;
}

const WOBBLE_MS = 100;

/**
 * Moves controls to have them noticed. A motion goes on until it is stopped; starting it again meanwhile changes
 * nothing. Where a stop puts the control back, it is to where it stood at the start.
 */
export class ControlMotions {
  // By control, how it stood before the motion.
  readonly #bobbing = new Map<DisplayNode, number>();
  readonly #pulsing = new Map<DisplayNode, number>();
  readonly #swinging = new Map<DisplayNode, number>();
  readonly #fading = new Set<DisplayNode>();
  /** Degrees for each frame. */
  readonly #spinning = new Map<DisplayNode, number>();
  readonly #shaking = new Map<DisplayNode, Shake>();

  /** Goes down and up by some pixels, each way in some ms. */
  startMoveUpDown(node: DisplayNode, distance = 8, ms = 500): void {
    if (this.#bobbing.has(node)) return;
    const { y } = node;
    this.#bobbing.set(node, y);
    loopMoves(node, ms, [{ y: y + distance }, { y }]);
  }

  stopMoveUpDown(node: DisplayNode): void {
    TweenMove.kill(node);
    node.y = this.#bobbing.get(node) ?? node.y;
    this.#bobbing.delete(node);
  }

  /** Goes to another size and back, each way in some ms, so many times; 0 never ends. */
  startScale(node: DisplayNode, scale = 0.9, ms = 600, pulses = 0): void {
    if (this.#pulsing.has(node)) return;
    this.#pulsing.set(node, node.scaleX);
    this.#pulse(node, scale, ms, pulses);
  }

  stopScale(node: DisplayNode): void {
    TweenMove.kill(node);
    const scale = this.#pulsing.get(node);
    if (scale !== undefined) node.scale(scale);
    this.#pulsing.delete(node);
  }

  /** Swings to both sides, each way in some ms. */
  startRotationLeftRight(node: DisplayNode, degrees = 8, ms = 350): void {
    if (this.#swinging.has(node)) return;
    const { rotation } = node;
    this.#swinging.set(node, rotation);
    loopTurns(node, ms, [rotation + degrees, rotation - degrees]);
  }

  stopRotationLeftRight(node: DisplayNode): void {
    TweenMin.kill(node);
    node.rotation = this.#swinging.get(node) ?? node.rotation;
    this.#swinging.delete(node);
  }

  /** Fades in and out, each in some ms. When it is stopped it stays as it is. */
  startAlpha(node: DisplayNode, ms = 1200, low = 0.5): void {
    if (this.#fading.has(node)) return;
    this.#fading.add(node);
    node.alpha = low;
    loopMoves(node, ms, [{ alpha: 1 }, { alpha: low }]);
  }

  stopAlpha(node: DisplayNode): void {
    TweenMove.kill(node);
    this.#fading.delete(node);
  }

  /** Turns by some degrees at each frame. When it is stopped it stays as it is. */
  startRotation(node: DisplayNode, degrees: number): void {
    this.#spinning.set(node, degrees);
    timers.frameLoop(1, this, this.#spin);
  }

  stopRotation(node: DisplayNode): void {
    this.#spinning.delete(node);
    if (!this.#spinning.size) timers.clear(this, this.#spin);
  }

  /** Wobbles to both sides for some ms. It stays as it is then. */
  startDouDong(node: DisplayNode, degrees: number, ms: number, end: Callback = null): void {
    loopTurns(node, WOBBLE_MS, [-degrees, degrees]);
    TimerManager.setTimeout(this.stopDouDongRotation, this, ms, IdGenerator.newTimeOutId()).push(node, end);
  }

  stopDouDongRotation(node: DisplayNode, end: Callback = null): void {
    TweenMin.kill(node);
    runCallback(end);
  }

  /** Flies to a place and leaves its parent there, in its usual looks again. */
  flyTo(node: DisplayNode, target: FlightTarget, ms = 1200, { scale = 1, end = null }: FlightOptions = {}): void {
    const [x, y] = 'x' in target ? [target.x, target.y] : target;
    if (scale < 1) {
      node.move(node.x + (node.width >> 1), node.y + (node.height >> 1));
      node.anchorX = node.anchorY = 0.5;
    }
    moveTo(node, ms, { x, y, ...bothScales(scale) }, () => {
      node.anchorX = node.anchorY = 0;
      node.scale(1);
      node.alpha = 1;
      node.removeSelf();
      runCallback(end);
    });
  }

  /** Shakes by some pixels for some ms. Starting again while it shakes begins anew about the same place. */
  startShake(node: DisplayNode, ms = 1000, distance = 10, stepTime = 50): void {
    if (distance <= 0) return;
    const { x, y } = this.#shaking.get(node)?.rest ?? node;
    this.breakShake(node);
    const shake = new Shake(node, { x, y }, { ms, distance, stepTime });
    this.#shaking.set(node, shake);
    shake.step(() => this.#shaking.delete(node));
  }

  /** Ends a shake where it is. */
  breakShake(node: DisplayNode): void {
    if (this.#shaking.delete(node)) TweenMove.kill(node);
  }

  #pulse(node: DisplayNode, scale: number, ms: number, left: number): void {
    const next = () => (left === 1 ? this.stopScale(node) : this.#pulse(node, scale, ms, left - 1));
    const back = () => moveTo(node, ms, bothScales(this.#pulsing.get(node)!), next);
    moveTo(node, ms, bothScales(scale), back);
  }

  #spin(): void {
    for (const [node, degrees] of this.#spinning) node.rotation += degrees;
  }
}
