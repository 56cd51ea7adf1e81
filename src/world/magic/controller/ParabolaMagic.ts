/*
 * Sends `count` orbs from the target to random landing points and then on to the caster. Each orb
 * moves in two parts: the `Parabola` carries the place on the ground, while its `body` is tweened
 * up and down inside it, and together they give the arc. When the outward tween is complete,
 * `#onAbsorb` takes over both, and the last orb to arrive completes the play.
 */
import { MathUtil, type Point } from '#core/objects/MathUtil';
import { ObjectPool } from '#core/objects/ObjectPool';
import { TweenMin } from '#core/tween/TweenMin';
import { eases } from '#engine';
import { MagicConst } from '#tables/MagicConst';
import { heightOn } from '#ui/effects/placeOn';
import type { Player } from '#world/actors/Player';
import { FOREVER } from '../data/MagicEffect';
import type { ParabolaData } from '../data/specialRecords';
import { MagicController } from '../MagicController';
import { MagicUtil } from '../MagicUtil';
import { along, middleOf, placeOf, timeFor, upTo } from '../places';
import { Parabola } from '../unit/Parabola';

/** Orbs leave and enter a body this far below the height that is named. */
const SAG = 20;

/** Orbs are thrown out of the target, bounce on the ground, and are drawn into the caster one by one. */
export class ParabolaMagic extends MagicController<ParabolaData> {
  static override readonly classType: string = 'com.scene.magic.controller.ParabolaMagic';

  protected override start(): void {
    const { count } = this.data;
    const { caster, target } = this.play;
    if (!caster || !target || count < 1) {
      this.dispose(true);
      return;
    }
    let out = count;
    // Each arrival lowers `out`: with 3 orbs it goes 2, 1, 0, and only the 0 lets `forceComplete`
    // run.
    for (let left = count; left > 0; left--) this.#throwOut(target, () => --out || this.forceComplete());
    this.joinCaster();
  }

  #throwOut(target: Player, arrived: () => void): void {
    const { data, scope } = this;
    const landing = along(target, upTo(360), data.radius + upTo(data.offsetX));
    const layerType = landing.y >= target.y ? MagicConst.TOP : MagicConst.BOTTOM;
    const layer = MagicUtil.getLayer(this.play.scene, MagicConst.ADDTO_TARGET_GROUND, layerType);
    const orb = layer.addChild(ObjectPool.getObject(Parabola)).move(target.x, target.y);
    const height = data.posType && heightOn(target, Math.min(data.posType, MagicConst.POS_ADDTO_TOP), 0) + SAG;
    const body = (orb.body = this.units.show(data, orb, { x: 0, y: height }, FOREVER));
    const remove = scope.onEnd(() => orb.dispose());
    const fall = () => scope.tween(body, { y: 0 }, data.downTime, { ease: eases.Bounce.easeOut });
    const absorbed = () => {
      remove();
      arrived();
    };
    orb.visible = data.showDelay <= 0;
    // Orbs come from a pool, so after the wait this one may already serve another throw with a
    // different body.
    if (!orb.visible) scope.after(data.showDelay, () => orb.body === body && Object.assign(orb, { visible: true }));
    scope.tween(body, { y: height + data.offsetY }, data.upTime, { ease: eases.Circ.easeOut, complete: fall });
    // A `delay` of 400 gives a flight of 400 to 800 ms, so orbs thrown together are drawn in at
    // different moments.
    scope.tween<Point>(orb, landing, data.delay + upTo(data.delay), {
      ease: eases.Circ.easeOut,
      complete: () => this.#onAbsorb(orb, absorbed),
    });
  }

  #onAbsorb(orb: Parabola, complete: () => void): void {
    const caster = this.play.caster!;
    const ms = timeFor(MathUtil.getDistance(orb, middleOf(caster)), this.data.moveSpeed);
    if (orb.body?.parent === orb) {
      // Stops the rise or bounce that may still be running, since it would work on the same `y`.
      TweenMin.kill(orb.body);
      this.scope.tween(orb.body, { y: SAG - caster.bodyHeight / 2 }, ms);
    }
    this.scope.tween<Point>(orb, placeOf(caster), ms, { complete });
  }
}
