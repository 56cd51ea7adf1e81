import { FrameManager } from '#core/schedule/FrameManager';
import type { DisplayNode } from '#engine';
import { moveTo } from './moves';

/** By how many pixels each step is smaller than the one before. */
const DAMPING = 2;

interface ShakeStrength {
  /** How long it lasts at least, in ms. */
  readonly ms: number;
  /** By how many pixels it jumps at first. */
  readonly distance: number;
  /** How long each jump takes, in ms. */
  readonly stepTime: number;
}

const anySide = () => (Math.random() > 0.5 ? 1 : -1);

/** A node that jumps to and fro about its place, less and less, and again and again until its time is over. */
export class Shake {
  #distance: number;
  #sideX = anySide();
  #sideY = anySide();
  readonly #end: number;

  constructor(
    private readonly node: DisplayNode,
    readonly rest: { readonly x: number; readonly y: number },
    private readonly strength: ShakeStrength,
  ) {
    this.#distance = strength.distance;
    this.#end = FrameManager.currentTimer + strength.ms;
  }

  step(ended: () => void): void {
    const { node, rest, strength } = this;
    if (this.#distance <= 0) {
      if (FrameManager.currentTimer > this.#end) {
        node.move(rest.x, rest.y);
        ended();
        return;
      }
      this.#distance = strength.distance;
    }
    this.#sideX = -this.#sideX;
    this.#sideY = -this.#sideY;
    const goals = { x: rest.x + this.#sideX * this.#distance, y: rest.y + this.#sideY * this.#distance };
    this.#distance -= DAMPING;
    moveTo(node, strength.stepTime, goals, () => this.step(ended));
  }
}
