import { DebugAlert } from '#core/DebugAlert';
import { DirectUtil } from '#core/objects/DirectUtil';
import { MathUtil, type Point } from '#core/objects/MathUtil';
import { pointer } from '#engine';
import { GameParams } from '#launch/GameParams';
import { MagicConst } from '#tables/MagicConst';
import { SceneConst } from '#tables/SceneConst';
import { SceneEvent } from '#tables/SceneEvent';
import { heightOn } from '#ui/effects/placeOn';
import { Avatar } from '#world/actors/Avatar';
import { LeadRole } from '#world/actors/LeadRole';
import type { Player } from '#world/actors/Player';
import { ContinueSectorData } from '../data/specialRecords';
import { MagicController } from '../MagicController';
import { actorOn, isControlled, isOwnRole } from '../MagicScene';
import { along, angleTo, directionTo, eitherWay, pixelOf, placeOf, shifted, spotAt, standOf, upTo } from '../places';
import { turnUnit } from '../play/EffectPlacement';
import { Aim, SkillRocker } from '../SkillRocker';

const FIRST_ANSWER_MS = 1000;
/** How many gaps between volleys may pass without an answer. */
const PATIENCE = 4;
const LAST_ARROWS_MS = 500;
/** How far a projectile of a straight stream may start before or behind the others. */
const STAGGER = 50;

/** A stream of fans that the player aims while the skill goes on. */
export class ContinueSectorBulletMagic extends MagicController<ContinueSectorData> {
  static override readonly classType: string = 'com.scene.magic.controller.ContinueSectorBulletMagic';
  static override readonly classData = ContinueSectorData;

  /** The hits that have been asked for, and the last that has been answered. */
  #count = 0;
  #backCount = 0;

  override onServiceBack(): void {
    const { data } = this;
    const { vo, caster, damageDelay } = this.play;
    const hit = (this.#backCount = vo?.attackNum ?? 0);
    if (hit >= 1 && !isControlled(caster)) this.#showNextArrow();
    this.showFurtherHit();
    if (vo?.attackHurts?.length) this.scope.after(damageDelay, () => this.showArrowEnd(), 'arrival');
    if (hit >= data.count) this.#stopContinueBullet();
    else this.#watch(PATIENCE * data.demageGap);
  }

  protected override start(): void {
    super.start();
    const { attackRadius } = this.data;
    this.#count = this.firstHit;
    // A play that begins with its use has had its first answer.
    this.#backCount = this.play.vo ? this.#count : 0;
    if (attackRadius > 0) this.play.maxDistance = attackRadius;
    if (isControlled(this.play.caster)) this.#keepFiring();
    else this.#watch(FIRST_ANSWER_MS);
    this.#showArrow();
    this.joinCaster();
  }

  protected override onEnd(): void {
    this.#closeStick();
  }

  #closeStick(): void {
    if (isOwnRole(this.play.caster)) SkillRocker.instance.close();
  }

  #keepFiring(): void {
    let sinceVolley = 0;
    const onFrame = (elapsed: number) => {
      sinceVolley += elapsed;
      if (this.#count >= this.data.count) this.#stopContinueBullet();
      else if (sinceVolley >= this.data.demageGap && this.#backCount >= this.#count) {
        sinceVolley = 0;
        this.#showNextArrow(this.#aim(this.play.caster!));
        this.requestHit(++this.#count);
      }
    };
    this.scope.everyFrame(onFrame, 'tick');
    this.listen(SceneEvent.SkillRockingEnd, this.#stopContinueBullet);
  }

  /** At the locked target, else by the stick, else at the pointer. Only the first two give a pixel to fly to. */
  #aim(caster: Player): Point | undefined {
    const { scene } = this.play;
    const map = scene.sceneBG;
    const locked = caster instanceof LeadRole ? actorOn(scene, caster.targetLockId) : undefined;
    const pixel = locked ? placeOf(locked) : GameParams.conch ? this.#aimOfStick(caster) : undefined;
    const aim = pixel ?? map.mouseTarget ?? map.elementLayer.fromStage(pointer);
    const { x, y } = spotAt(map, aim);
    this.play.setDestPointVO(x, y, directionTo(caster, aim));
    return pixel;
  }

  /** The reach of a skill is an ellipse half as high as wide. A stick that rests aims straight ahead at its rim. */
  #aimOfStick(caster: Player): Point {
    const reach = (this.level?.distance ?? 0) * SceneConst.GridW;
    const { radi, distancePer } = SkillRocker.instance;
    const rests = Number.isNaN(radi);
    const far = rests || this.skillVO.skillPoint === Aim.direction ? reach : reach * distancePer;
    const angle = rests ? DirectUtil.dir2Rad(caster.liveVO!.dir) : radi;
    return placeOf(MathUtil.getPointOnEllipse(caster.x, caster.y, far, far / 2, angle));
  }

  /** The effects of the cast turn with each volley after the first. */
  #showNextArrow(aim?: Point): void {
    const { direction } = this.play.destPointVO;
    for (const unit of this.units.timeOutEffects) {
      if (unit.hasDir > MagicConst.DIR_START_END) unit.rotation = DirectUtil.dir2Angle(direction);
      else if (unit.hasDir) turnUnit(unit, direction);
    }
    this.#showArrow(aim);
  }

  #showArrow(aim?: Point): void {
    const { data } = this;
    const { caster, scene, position, destPointVO, maxDistance } = this.play;
    const map = scene.sceneBG;
    const angle = aim
      ? angleTo(position, aim)
      : angleTo(caster ? standOf(map, caster) : position, pixelOf(map, destPointVO));
    const length = aim ? MathUtil.getDistance(position, aim) : maxDistance;
    for (let left = data.attackCount; left > 0; left--) {
      const [from, to] = data.singleAngle ? this.#spreadWay(angle, length) : this.#straightWay(angle, length);
      const bullet = this.units.bullet(caster, data, map.topLayer, false);
      bullet.fly(from, to, data.moveSpeed, { delay: upTo(data.delay), showDelay: data.showDelay });
    }
  }

  #spreadWay(castAngle: number, length: number): [Point, Point] {
    const { singleAngle, showRadius } = this.data;
    const angle = castAngle + MathUtil.random(-singleAngle, singleAngle);
    return [along(this.play.position, angle, showRadius), along(this.play.position, angle, length)];
  }

  #straightWay(angle: number, length: number): [Point, Point] {
    const { posType, offsetY, showRadius } = this.data;
    const { caster, position } = this.play;
    const middle = shifted(position, 0, offsetY + (caster ? heightOn(caster, posType, 0) : 0));
    const from = along(along(middle, angle + 90 * eitherWay(), upTo(showRadius)), angle, eitherWay() * upTo(STAGGER));
    return [from, along(from, angle, length)];
  }

  #watch(ms: number): void {
    this.scope.after(ms, () => this.#stopContinueBullet(), 'watchdog');
  }

  #stopContinueBullet(): void {
    const { caster, skillId } = this.play;
    if (!caster) DebugAlert.alert_message('magic 15 warn');
    if (caster instanceof Avatar && caster.lastuskill === skillId) caster.lastuskill = 0;
    for (const unit of this.units.timeOutEffects) unit.playComplete(true);
    this.scope.stop(SceneEvent.SkillRockingEnd);
    this.#closeStick();
    this.attack.end();
    this.windDown(LAST_ARROWS_MS);
  }
}
