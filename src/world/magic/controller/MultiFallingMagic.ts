/*
 * Drops projectiles on random points around a centre and calls `finish` once `count` of them have
 * been launched and none is left in the air. The first drop comes straight from `start`, later
 * ones from the `tick` pulse, and `#land` runs for each as its flight completes. `#started` counts
 * the launches and `#allBullet` holds what is still flying; together they tell when the rain is
 * over. Further hits of a play come through `start` too, but add target effects at most.
 */
import { MathUtil, type Point } from '#core/objects/MathUtil';
import { FrameManager } from '#core/schedule/FrameManager';
import { GameData } from '#data/GameData';
import { MagicConst } from '#tables/MagicConst';
import type { MagicEffect } from '../data/MagicEffect';
import { MultiFallingData } from '../data/specialRecords';
import { MagicController } from '../MagicController';
import { actorOn, isControlled } from '../MagicScene';
import { MagicUtil } from '../MagicUtil';
import { shifted, standOf } from '../places';
import type { Bullet } from '../unit/Bullet';

/** The scopes of skills that rain on the destination. The others rain round the player's role. */
const AIMED_SCOPES: readonly number[] = [1, 4, 8];
const SHAKE_PIXELS = 10;
const SORT_MS = 1000;

/** The frame rate that an effect needs is one class above its `showLevel`. */
const isAffordable = ({ showLevel }: MagicEffect) => FrameManager.getInstance().capability > showLevel;

/** A rain of projectiles over an area. */
export class MultiFallingMagic extends MagicController<MultiFallingData> {
  static override readonly classType: string = 'com.scene.magic.controller.MultiFallingMagic';
  static override readonly classData = MultiFallingData;

  #started = 0;
  #allBullet = new Set<Bullet>();

  override onServiceBack(): void {
    super.onServiceBack();
    this.#showOnTargets();
  }

  protected override start(): void {
    if (this.play.vo?.attackNum) {
      this.#showOnTargets();
      // A further hit of a rain that is over.
      if (!this.scope.has('end')) this.dispose(true);
      return;
    }
    super.start();
    const { delay, timeGap, count, shakeTime, shakeDelay } = this.data;
    const { caster, scene } = this.play;
    this.#started = 0;
    this.#allBullet = new Set();
    this.joinCaster();
    if (isControlled(caster) && count > 1)
      this.scope.pulse({ delay: delay + timeGap, gap: timeGap }, () => this.#drop(), 'tick');
    this.scope.pulse({ gap: SORT_MS }, () => this.#resetDepth(), 'sort');
    if (shakeTime > 0) this.scope.after(shakeDelay, () => scene.sceneBG.shake(SHAKE_PIXELS, shakeTime));
    this.#drop();
  }

  #showOnTargets(): void {
    const { effects = [], demageStartType } = this.play;
    if (demageStartType !== MagicConst.JUST) return;
    for (const record of effects)
      if (record.addToType === MagicConst.ADDTO_TARGET) this.effects.showTargetEffects(record);
  }

  /**
   * Read again for each drop, so a rain round the player's role moves along with it. Without a
   * role or a release type the destination serves.
   */
  get #centre(): Point {
    const { scene, caster, destination } = this.play;
    const scope = (this.level ?? this.skillVO.levels[0])?.releaseType;
    const role = actorOn(scene, GameData.roleUUID) ?? caster;
    return !role || scope === undefined || AIMED_SCOPES.includes(scope) ? destination : standOf(scene.sceneBG, role);
  }

  #drop(): void {
    const { data } = this;
    const { caster, scene, effects = [] } = this.play;
    const landing = shifted(
      this.#centre,
      MathUtil.random(-data.rangX, data.rangX),
      MathUtil.random(-data.rangY, data.rangY),
    );
    const bullet = this.units.bullet(caster, data, MagicUtil.getLayer(scene, data.addToType, data.layerType));
    // With a count of 5, the drop made in `start` brings this to 1 and the fifth drop stops the
    // pulse.
    if (++this.#started >= data.count) this.scope.stop('tick');
    this.#allBullet.add(bullet);
    // The ground effects appear at the landing point when the projectile is launched, not when it
    // arrives.
    this.#showAt(
      landing,
      effects.filter(record => MagicUtil.isOnGround(record.addToType)),
    );
    bullet.moveCompleted = () => this.#land(bullet, landing);
    bullet.fly(shifted(landing, data.offsetX, data.offsetY), landing, data.moveSpeed, {
      delay: data.delay,
      showOnDelay: data.showOnDelay,
    });
  }

  #land(bullet: Bullet, landing: Point): void {
    this.#allBullet.delete(bullet);
    this.#showAt(landing, this.play.arrowEndeffects ?? []);
    // Launches must be complete as well as the set empty, since a long gap between two drops can
    // empty it in the middle of a rain.
    if (this.#started >= this.data.count && !this.#allBullet.size) this.finish();
  }

  #showAt(at: Point, records: readonly MagicEffect[]): void {
    for (const record of records.filter(isAffordable)) this.effects.executeEffect1(record, at);
  }

  #resetDepth(): void {
    if (FrameManager.getInstance().capability < FrameManager.MIDDLE) return;
    // The greatest y gets the lowest index: y values of 300, 100 and 200 end up at 0, 2 and 1.
    for (const [index, bullet] of [...this.#allBullet].sort((a, b) => b.y - a.y).entries())
      bullet.parent?.addChildAt(bullet, index);
  }
}
