import { ObjectPool } from '#core/objects/ObjectPool';
import type { RunScope } from '#core/schedule/RunScope';
import { DisplayNode, eases, Picture } from '#engine';
import { showFor } from './showFor';

const LIGHT = 'huntAnim/light.png';
const SWEEP_MS = 200;

/** A light that sweeps over a picture from left to right, and shows only where the picture does. */
export class FlowingLight extends DisplayNode {
  static readonly classType = 'com.scene.effect.FlowingLight';

  static flow(run: RunScope, target: Picture): void {
    const sweep = ObjectPool.getObject(FlowingLight);
    const light = sweep.#light;
    sweep.#shape.texture = target.texture;
    light.skin = LIGHT;
    light.height = target.height;
    light.x = -light.width;
    const complete = showFor(run, target, sweep, FlowingLight.classType);
    run.tween(light, { x: target.width }, SWEEP_MS, { ease: eases.Linear.easeNone, complete });
  }

  readonly #light = this.addChild(new Picture());
  readonly #shape = new Picture();

  constructor() {
    super();
    this.mask = this.#shape;
  }

  dispose(): void {
    this.#shape.texture = this.#light.texture = null;
  }
}
