import { MathUtil, type Point } from '#core/objects/MathUtil';
import { TweenMin } from '#core/tween/TweenMin';
import { MagicConst } from '#tables/MagicConst';
import type { AnimEffect } from '#ui/effects/AnimEffect';
import { isResource } from '../data/fields';
import { FOREVER } from '../data/MagicEffect';
import type { ParabolaData } from '../data/specialRecords';
import { MagicController } from '../MagicController';
import { MagicUtil } from '../MagicUtil';
import { angleTo, middleOf, pointOn, shifted, timeFor, upTo } from '../places';
import { ticketFor } from '../ticket';

/** Souls rise from the target's head, scatter, and fly into the caster. */
export class AbsorbSoul extends MagicController<ParabolaData> {
  static override readonly classType: string = 'com.scene.magic.controller.AbsorbSoul';

  protected override start(): void {
    const { data } = this;
    const { caster, target } = this.play;
    if (!caster || !target || data.count < 1) {
      this.dispose(true);
      return;
    }
    const absorbTime = timeFor(MathUtil.getDistance(target, caster), data.moveSpeed);
    let out = data.count;
    for (let left = data.count; left > 0; left--)
      this.#raise(pointOn(target, MagicConst.POS_ADDTO_TOP), absorbTime, () => --out || this.forceComplete());
    this.joinCaster();
  }

  #raise(head: Point, absorbTime: number, arrived: () => void): void {
    const { data, scope } = this;
    const { sk, playSpeed, offsetX, offsetY } = data;
    const layer = MagicUtil.getLayer(this.play.scene, data.addToType, data.layerType);
    const soul = this.units.show({ bulletID: `${data.startId || data.bulletID}`, sk, playSpeed }, layer, head, FOREVER);
    const ticket = ticketFor(soul);
    const riseTime = data.delay * (1 + upTo(0.5));
    soul.visible = data.showDelay <= 0;
    scope.after(data.showDelay, () => ticket() && Object.assign(soul, { visible: true }));
    scope.tween<Point>(soul, shifted(head, MathUtil.random(offsetX, -offsetX), -offsetY - upTo(offsetX)), riseTime);
    scope.after(riseTime, () => {
      if (ticket()) this.#onAbsorb(soul, absorbTime);
      scope.after(absorbTime, () => {
        ticket()?.dispose();
        arrived();
      });
    });
  }

  #onAbsorb(soul: AnimEffect, ms: number): void {
    const { bulletID, sk } = this.data;
    const to = middleOf(this.play.caster!);
    if (`${soul.resId}` !== bulletID && isResource(bulletID)) {
      const { visible } = soul;
      soul.init(bulletID, sk);
      soul.visible = visible;
      soul.start();
    }
    TweenMin.kill(soul);
    soul.rotation = angleTo(soul, to);
    this.scope.tween<Point>(soul, to, ms);
  }
}
