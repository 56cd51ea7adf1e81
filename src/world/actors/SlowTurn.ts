/*
 * Steps a body through intermediate directions from a frame handler, which start adds and face
 * removes once the last direction is set.
 */
import { DirectUtil } from '#core/objects/DirectUtil';
import { FrameManager } from '#core/schedule/FrameManager';

const SHORT_GAP_MS = 40;
const HALF_TURN_MS = 200;

/** Turns a body through the directions between its own and another. */
export class SlowTurn {
  #steps: number[] = [];
  #gap = 0;
  #lastTime = 0;

  constructor(private readonly body: { dir: number }) {}

  start(dir: number): void {
    const steps = DirectUtil.dirToDirOverDirs(this.body.dir, dir);
    if (steps.length < 2) {
      this.face(dir);
      return;
    }
    const isHalfTurn = steps.length >= 4;
    if (isHalfTurn) this.body.dir = steps.shift()!;
    this.#steps = steps;
    // Worked out after the shift above: of 4 steps the first is taken at once and the other 3 come
    // 200 / 3, about 67 ms, apart. With 2 or 3 steps, even the first waits 40 ms.
    this.#gap = isHalfTurn ? HALF_TURN_MS / steps.length : SHORT_GAP_MS;
    this.#lastTime = FrameManager.currentTimer;
    FrameManager.instance.addFrameHandler(this.#step, this);
  }

  /** At once. */
  face(dir: number): void {
    this.body.dir = dir;
    FrameManager.instance.removeFrameHandler(this.#step, this);
  }

  #step(now: number): void {
    if (now - this.#lastTime < this.#gap) return;
    const dir = this.#steps.shift()!;
    this.#lastTime = now;
    if (this.#steps.length) this.body.dir = dir;
    else this.face(dir);
  }
}
