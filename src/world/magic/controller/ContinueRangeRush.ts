import { DebugLog } from '#core/DebugLog';
import { log } from '#core/globals';
import type { Point } from '#core/objects/MathUtil';
import type { DisplayNode } from '#engine';
import { MagicConst } from '#tables/MagicConst';
import { isResource } from '../data/fields';
import type { MagicArgs } from '../data/MagicArgs';
import { MultiFallingData } from '../data/specialRecords';
import { MagicController } from '../MagicController';
import { isControlled } from '../MagicScene';
import { MagicUtil } from '../MagicUtil';
import { along, angleTo, eitherWay, placeOf, pointOn, shifted, timeFor, upTo } from '../places';
import type { Bullet } from '../unit/Bullet';

/** The rush passes this far above the destination. */
const HEIGHT = 90;
/** How far a projectile may start before or behind the line. */
const STAGGER = 50;
/** How many of those that stick in the ground stand among the actors. */
const SORTED_SHARE = 0.8;
/** A skill that needs a living target. */
const NEEDS_TARGET = 1;

function note(text: string): void {
  if (DebugLog.isOpenPanel) log('xp', text);
}

function mingle(bullet: Bullet, layer: DisplayNode): void {
  layer.addChildAt(bullet, Math.floor(upTo(layer.numChildren)));
}

/** Projectiles rush from a line past the destination: as one rank, or one by one. */
export class ContinueRangeRush extends MagicController<MultiFallingData> {
  static override readonly classType: string = 'com.scene.magic.controller.ContinueRangeRush';
  static override readonly classData = MultiFallingData;

  override readonly chainsPoses = true;

  /** The middle of the line, and the direction of the rush. */
  #fromPos: Point = { x: 0, y: 0 };
  #angle = 0;
  #hits = 0;
  #sinceHit = 0;

  override get holdsCaster(): boolean {
    return !!this.play.static && this.scope.has('tick');
  }

  /** A rush that is under way is not begun anew. */
  override run(args: MagicArgs): void {
    if (!this.isRunning) super.run(args);
  }

  protected override start(): void {
    super.start();
    const { posType, rangY, timeGap } = this.data;
    const { caster, position, destination } = this.play;
    const targetPos = shifted(destination, 0, -HEIGHT);
    this.#angle = angleTo(caster ? pointOn(caster, posType) : position, targetPos);
    this.#fromPos = along(targetPos, this.#angle, -rangY);
    this.#hits = this.firstHit;
    this.#sinceHit = 0;
    if (caster && this.play.static && isControlled(caster))
      Object.assign(caster, { playAttack: true, animUnLock: false });
    if (timeGap > 0) this.#keepLaunching();
    else this.#executeRankMagic();
    this.joinCaster();
  }

  protected override onEnd(): void {
    const { caster } = this.play;
    if (caster && this.play.static) Object.assign(caster, { playAttack: false, animUnLock: true });
  }

  /** All that are due leave in one tick, so that a slow frame loses none. */
  #keepLaunching(): void {
    const { delay, timeGap, count } = this.data;
    const isMultiple = !!this.play.isMutiAttack && this.skillVO.isMutiAtk;
    let passed = -delay;
    let launched = 0;
    const onTick = (elapsed: number) => {
      passed += elapsed;
      for (; launched < Math.min(count, passed / timeGap); launched++) this.#executeSpecialMagic();
      if (isMultiple ? !this.#goesOnHitting(elapsed) : launched >= count) this.#endSkill(isMultiple);
    };
    this.scope.everyFrame(onTick, 'tick');
  }

  #goesOnHitting(elapsed: number): boolean {
    const { demageCount, demageGap } = this.data;
    const { caster, target, vo } = this.play;
    const { castCondition } = this.skillVO;
    if (!isControlled(caster)) return (vo?.attackNum ?? 0) < demageCount;
    if (this.#hits >= demageCount) {
      note(`达到伤害次数而结束${this.#hits}`);
      return false;
    }
    if ((this.#sinceHit += elapsed) < demageGap) return true;
    this.#sinceHit = 0;
    const hasTarget = castCondition !== NEEDS_TARGET || (target?.liveVO?.hp ?? 0) > 0;
    if (hasTarget) this.requestHit(++this.#hits);
    else note(`目标死亡而结束${castCondition}`);
    return hasTarget;
  }

  /** The effects of the cast end with their round. The projectiles fly on. */
  #endSkill(isMultiple: boolean): void {
    if (!isMultiple) note(`达到特效次数而结束${this.skillVO.castCondition}`);
    for (const unit of this.units.timeOutEffects)
      if (unit.magicEff?.startType === MagicConst.JUST) unit.endAfterRound();
    this.scope.stop('tick');
    this.attack.settle();
  }

  #executeRankMagic(): void {
    const { count, rangX, rangY, randomDelay, bulletID } = this.data;
    for (let place = count - 1; place >= 0; place--) {
      const aside = count > 1 ? rangX * (0.5 - place / (count - 1)) : 0;
      const from = along(this.#fromPos, this.#angle + 90, aside);
      const delay = upTo(randomDelay);
      if (isResource(bulletID)) this.#rush(this.#newBullet(), from, along(from, this.#angle, rangY), delay);
      this.effects.placeSpecials(from, this.#angle, delay);
    }
  }

  #executeSpecialMagic(): void {
    const { rangX, rangY, pauseTime, offsetY } = this.data;
    const aside = along(this.#fromPos, this.#angle + 90 * eitherWay(), upTo(rangX / 2));
    const from = along(aside, this.#angle, eitherWay() * upTo(STAGGER));
    const bullet = this.#newBullet();
    if (pauseTime <= 0) this.#rush(bullet, from, along(from, this.#angle, 2 * rangY));
    else
      bullet.move2(from, shifted(along(from, this.#angle, rangY), offsetY, offsetY), this.#flightTime, () =>
        this.#pauseArrow(bullet),
      );
  }

  #pauseArrow(bullet: Bullet): void {
    const { pauseClear, pauseTime, rangY } = this.data;
    if (!pauseClear) {
      this.#rush(bullet, placeOf(bullet), along(bullet, this.#angle, rangY), pauseTime, true);
      return;
    }
    if (Math.random() < SORTED_SHARE) mingle(bullet, this.play.scene.sceneBG.elementLayer);
    bullet.disappearAfter(pauseTime);
  }

  get #flightTime(): number {
    return timeFor(this.data.rangY, this.data.moveSpeed);
  }

  #rush(bullet: Bullet, from: Point, to: Point, delay = 0, showOnDelay = false): void {
    bullet.move2(from, to, this.#flightTime, () => bullet.dispose(), { delay, showOnDelay });
  }

  #newBullet(): Bullet {
    const { data } = this;
    const layer = MagicUtil.getLayer(this.play.scene, data.addToType, data.layerType);
    const bullet = this.units.bullet(this.play.caster, data, layer);
    bullet.rotation = this.#angle;
    mingle(bullet, layer);
    return bullet;
  }
}
