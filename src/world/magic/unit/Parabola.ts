import { ObjectPool } from '#core/objects/ObjectPool';
import { TweenMin } from '#core/tween/TweenMin';
import { DisplayNode } from '#engine';
import { GraphicsCmdUtil } from '#ui/animation/GraphicsCmdUtil';
import { restoreLooks } from '#ui/animation/restoreLooks';
import { SharedTextures } from '#ui/animation/SharedTextures';
import type { AnimEffect } from '#ui/effects/AnimEffect';

/** An effect above a small shadow. Its place is on the ground; the body's y is its height, up being negative. */
export class Parabola extends DisplayNode {
  static readonly classType = 'com.scene.magic.unit.Parabola';

  inPool = false;
  /** The effect belongs to whoever has made it. */
  body?: AnimEffect;

  constructor() {
    super();
    const { miniShadow } = SharedTextures;
    GraphicsCmdUtil.addTexture(this.graphics, miniShadow, -miniShadow.width / 2, -miniShadow.height / 2);
  }

  /** Takes it off the screen, with its body, and gives it back to its pool. */
  dispose(): void {
    if (this.body?.parent === this) this.body.dispose();
    this.body = undefined;
    TweenMin.kill(this);
    restoreLooks(this);
    ObjectPool.disposeObject(this);
  }
}
