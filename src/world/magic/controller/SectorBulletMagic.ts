/*
 * Fires `attackCount` projectiles, spaced `singleAngle` degrees apart around the direction of the
 * destination and staggered by `singleDelay`. `start` works out the origin and the first angle,
 * and `#fire` launches each one. The hit does not wait for any of them: unless it is due at once,
 * a single timer named `arrival` calls `showArrowEnd`.
 */
import { MathUtil, type Point } from '#core/objects/MathUtil';
import { MagicConst } from '#tables/MagicConst';
import { heightOn } from '#ui/effects/placeOn';
import { isResource } from '../data/fields';
import { SectorBulletData } from '../data/specialRecords';
import { MagicController } from '../MagicController';
import { along, angleTo, shifted, standOf, timeFor } from '../places';

/** When the hit comes if nobody is there to measure the way to. */
const UNAIMED_MS = 1000;

/** One fan of projectiles, or a whole ring. */
export class SectorBulletMagic extends MagicController<SectorBulletData> {
  static override readonly classType: string = 'com.scene.magic.controller.SectorBulletMagic';
  static override readonly classData = SectorBulletData;

  protected override start(): void {
    super.start();
    const { attackCount, singleAngle, singleDelay, attackRadius, posType, offsetY } = this.data;
    const { caster, position, destination, demageStartType } = this.play;
    const origin = shifted(position, 0, offsetY + (caster && posType ? heightOn(caster, posType, 1) : 0));
    const isRing = attackCount * singleAngle === 360;
    // A fan of 5 at 10 degrees starts 20 before the aim and ends 20 after it. A ring of 8 at 45
    // starts 45 past the aim and closes on the aim itself.
    const first = angleTo(position, destination) + (isRing ? singleAngle : ((1 - attackCount) / 2) * singleAngle);
    // Must be set before the loop, as `#fire` reads `maxDistance` for the length of the flight.
    if (attackRadius > 0) this.play.maxDistance = attackRadius;
    for (let index = 0; index < attackCount; index++)
      this.#fire(origin, first + index * singleAngle, index * singleDelay);
    if (demageStartType === MagicConst.JUST || this.scope.has('arrival')) return;
    this.scope.after(this.#timeToHit, () => this.showArrowEnd(), 'arrival');
  }

  #fire(origin: Point, angle: number, extraDelay: number): void {
    const { data } = this;
    const { caster, scene, maxDistance } = this.play;
    const from = along(origin, angle, data.showRadius);
    const to = along(origin, angle + data.tiltAngle, maxDistance);
    this.effects.placeSpecials(from, angle, extraDelay);
    // Without a bullet resource the special effects placed above are all that shows.
    if (!isResource(data.bulletID)) return;
    const bullet = this.units.bullet(caster, data, scene.sceneBG.topLayer);
    if (!data.delayClear) {
      bullet.fly(from, to, data.moveSpeed, { delay: data.delay + extraDelay, showDelay: data.showDelay + extraDelay });
      return;
    }
    bullet.move2(from, to, timeFor(maxDistance, data.moveSpeed), () => bullet.disappearAfter(data.delayClear), {
      delay: data.delay,
    });
  }

  /** The fan hits when it reaches the middle one of its targets. */
  get #timeToHit(): number {
    const { targets, data } = this;
    const { caster, scene } = this.play;
    // Of 5 targets or of 4 this takes index 2; with none it is undefined and the fixed time
    // applies.
    const middle = targets[targets.length >> 1];
    if (!caster || !middle) return UNAIMED_MS;
    const way = MathUtil.getDistance(standOf(scene.sceneBG, caster), standOf(scene.sceneBG, middle));
    return data.delay + timeFor(way, data.moveSpeed);
  }
}
