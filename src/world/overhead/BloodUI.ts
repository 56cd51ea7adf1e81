import { ObjectPool, type Poolable } from '#core/objects/ObjectPool';
import { TweenMin } from '#core/tween/TweenMin';
import { DisplayNode } from '#engine';
import { restoreLooks } from '#ui/animation/restoreLooks';
import type { LiveThing } from '#world/things/LiveThing';

interface Point {
  readonly x: number;
  readonly y: number;
}

const ORIGIN = { x: 0, y: 0 };

/** What rises from an actor and fades: a number, a mark or a text. Its place is its middle. */
export class BloodUI extends DisplayNode implements Poolable {
  static readonly classType: string = 'com.scene.sceneElement.blood.BloodUI';

  inPool = false;
  owner: LiveThing | undefined;
  /** How wide it is drawn; 0 for marks. */
  mWidth = 0;
  /** The start, control point and end of the curve along which `factor` moves it. */
  curve: readonly [Point, Point, Point] = [ORIGIN, ORIGIN, ORIGIN];

  constructor() {
    super();
    this.mouseEnabled = false;
  }

  /** What fades. Where it is a part of its own, the fade goes on while the whole is sent to another place. */
  get fading(): DisplayNode {
    return this;
  }

  /** Reads 0, so that a tween to 1 takes it along the whole curve. */
  get factor(): number {
    return 0;
  }
  set factor(share: number) {
    const [from, control, to] = this.curve;
    const rest = 1 - share;
    const at = (axis: 'x' | 'y') =>
      rest * rest * from[axis] + 2 * share * rest * control[axis] + share * share * to[axis];
    this.move(at('x'), at('y'));
  }

  dispose(): void {
    TweenMin.kill(this);
    restoreLooks(this);
    this.owner = undefined;
    ObjectPool.disposeObject(this);
  }
}
