import { anyOf } from '#core/objects/anyOf';
import type { Point } from '#core/objects/MathUtil';
import { ClothConfig } from '#data/roles/ClothConfig';
import { LiveThingType } from '#data/roles/LiveThingType';
import type { LiveThingVO } from '#data/roles/LiveThingVO';
import { SettingManager } from '#data/SettingManager';
import { MiFaConfig } from '#data/skills/MiFaConfig';
import type { Avatar } from '#world/actors/Avatar';
import { MagicConfig } from '#world/magic/MagicConfig';
import { MagicUtil } from '#world/magic/MagicUtil';
import { Attack } from './Attack';
import { AttackType, takeHp } from './hits';

/** In pixels a ms. */
const RUN_SPEED = 1.7;
/** How far before its target an attacker stops. */
const REACH = 100;
/** The `target2` of skills for one's own side. */
const FRIENDS = 2;
const Pause = { usual: 80, beforeRevival: 300 };

const distanceBetween = (one: LiveThingVO, other: LiveThingVO) => Math.hypot(one.mX - other.mX, one.mY - other.mY);

function skillsOf({ mType, clothId, skillIds }: LiveThingVO): readonly number[] {
  const isPlayer = mType === LiveThingType.PLAYERTYPE;
  return (isPlayer ? ClothConfig.getInstance().getClothByRes(clothId)?.skillIds : skillIds) ?? [];
}

/** The blow of a player, a monster or a hero. */
export class FighterAttack extends Attack {
  readonly #record = this.attacker.liveVO!;
  /** Between the places where the two belong. The target may be gone by the time of the way back. */
  readonly #distance = distanceBetween(this.#record, this.order.target.liveVO!);
  protected readonly skillId = this.#chooseSkill();

  protected approach(then: () => void): void {
    const { attacker } = this;
    attacker.pixy = this.#record.mY + 1;
    if (!this.#mustRun) {
      then();
      return;
    }
    const { x, y } = this.#placeOf(this.order.target.liveVO!);
    if (this.#record.mType !== LiveThingType.MONTYPE && !attacker.isRideHorse) attacker.toRun();
    // A battle that is skipped leaves nobody running on the spot.
    const stand = this.field.scope.onEnd(() => attacker.onStand());
    this.#moveTo({ x: x + (this.#record.mX > 0 ? REACH : -REACH), y: y + 1 }, () => {
      stand();
      then();
    });
  }

  protected override prepare(): void {
    const { attacker } = this;
    const { hpVO, attackType } = this.order.hurt;
    takeHp(attacker, hpVO);
    if (attackType === AttackType.revive) attacker.isPlayDie = false;
    if (this.isSecretArt) this.field.frame.showGongfaSkillName(this.skillId);
    attacker.onStand();
  }

  protected override landed(): void {
    if (this.isThere()) this.field.showOwnHealth(this.attacker);
  }

  protected withdraw(then: () => void): void {
    const { staysThere, next } = this.order;
    const staysHome = !this.#distance || this.#isTargetsHero || (this.#isHero && this.#helpsFriends);
    if (staysThere || staysHome) {
      this.field.wait(next?.attackType === AttackType.revive ? Pause.beforeRevival : Pause.usual, then);
    } else this.#moveTo(this.#placeOf(this.#record), then);
  }

  /** A hero does not turn round to its owner. */
  protected override get aim(): Avatar {
    return this.#isTargetsHero ? this.attacker : this.order.target;
  }

  get #isHero(): boolean {
    return this.#record.mType === LiveThingType.PET;
  }

  get #isTargetsHero(): boolean {
    return this.#isHero && this.#record.owner === this.order.target.mParam;
  }

  get #helpsFriends(): boolean {
    return MagicUtil.getSkillVO(this.skillId).target2 === FRIENDS;
  }

  get #mustRun(): boolean {
    const range = MagicConfig.getInstance().getMagicArgs(this.skillId)?.range ?? 0;
    return range <= 0 && this.#distance > 0 && !this.#isTargetsHero && !this.#helpsFriends;
  }

  /** The server's skill counts only for secret arts and in recordings. Else the attacker shows any of its own. */
  #chooseSkill(): number {
    const { skillId, attackType } = this.order.hurt;
    const record = this.#record;
    if (this.field.isVideo || MiFaConfig.SKILL.has(skillId)) return skillId;
    if (attackType === AttackType.combo && record.defaultSkill) return record.defaultSkill;
    const skills = skillsOf(record);
    record.defaultSkill = anyOf(skills) ?? skillId;
    return record.defaultSkill;
  }

  #placeOf({ mX, mY }: LiveThingVO): Point {
    return { x: (this.field.scene.sceneBG.sceneWidth >> 1) + mX, y: mY };
  }

  #moveTo({ x, y }: Point, complete: () => void): void {
    const ms = SettingManager.getTime(this.#distance / RUN_SPEED);
    this.field.scope.tween(this.attacker, { pixx: x, pixy: y }, ms, { complete });
  }
}
