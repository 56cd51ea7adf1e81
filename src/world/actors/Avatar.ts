import { DebugAlert } from '#core/DebugAlert';
import { catalogText } from '#core/globals';
import { PointVO } from '#core/net/records/PointVO';
import { DirectUtil } from '#core/objects/DirectUtil';
import type { Point } from '#core/objects/MathUtil';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { FrameManager } from '#core/schedule/FrameManager';
import { LiveThingType } from '#data/roles/LiveThingType';
import { SkillConfig } from '#data/skills/SkillConfig';
import type { SkillDataVO } from '#data/skills/SkillDataVO';
import { StatusType } from '#data/skills/StatusType';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { SceneEvent } from '#tables/SceneEvent';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { cellCentre } from '#world/things/cellCentre';
import { chooseSkill } from './chooseSkill';
import { Player } from './Player';
import { Walker } from './Walker';

/** A skill of several hits, while it plays. */
export interface ContinuedMagic {
  readonly id: number;
  /** With a `reqType` of 1 its hits are asked for whoever has cast it. */
  readonly args: { readonly reqType: number } | null | undefined;
  readonly skillVO: SkillDataVO | null | undefined;
  readonly target: { readonly mParam: string } | null | undefined;
}

/** Skills of this type have no target, and no attack uses them. */
const UNAIMED = 2;

const levelOf = (skill: SkillDataVO) => skill.levels[skill.currentLevel - 1] ?? skill.currLvVO;

/** An actor that walks and fights. It chooses a skill, goes within its reach and asks for it to be played. */
export class Avatar extends Walker {
  static override readonly classType: string = 'com.scene.sceneElement.Avatar';

  /** The key of whom it attacks. */
  targetLockId = '';
  /** The reach of the skill that it chose last, in cells. */
  attackDis = 0;
  /** Which step of a combo its attack is. */
  stepNum = 0;
  lastuskill = 0;
  /** Takes the place of the skill of its next attack. */
  replaceSkill = 0;
  /** When a hero does something idle next. */
  nextActionTime = 0;

  /** It is on its way, or cannot take orders. */
  get isWalkOrAttack(): boolean {
    return this.targetx >= 0 || this.alreadyFindPath || this.leftTime >= 0 || !this.#canAct;
  }

  /** Gives its record copies of its skills, once, so that it has cooldowns of its own. */
  initThingVOSkillVO(): void {
    const record = this.liveVO;
    if (!record?.skillIds || record.skillVOs) return;
    record.skillVOs = new Map();
    for (const id of [...record.skillIds].reverse()) {
      const skill = SkillConfig.getInstance().copySkillMode(id);
      if (skill) record.skillVOs.set(id, skill);
      else DebugAlert.alert_message(`${this.mParam}${catalogText(2085)}${id}`);
    }
  }

  /** Attacks from where it stands, however far that is. */
  tagAttack(target: Player | undefined): void {
    if (!target || !this.liveVO || !this.bg || !this.#canAct) return;
    this.initThingVOSkillVO();
    this.stepNum = 1;
    const skill = chooseSkill(this, target);
    if (skill) this.#strike(skill, target);
  }

  /** Attacks a target within reach, and else follows it. One to which no way leads it attacks from afar. */
  turnAttack(target: Player): void {
    this.stepNum = 1;
    const skill = chooseSkill(this, target);
    if (!skill || skill.type === UNAIMED) return;
    this.attackDis = levelOf(skill)?.distance ?? 0;
    const away = Math.max(Math.abs(target.tilex - this.tilex), Math.abs(target.tiley - this.tiley));
    if (away > this.attackDis) {
      this.moveToTargetRange(target, this.attackDis);
      if (!this.isStranded) return;
      this.moveStop();
    }
    this.#strike(skill, target);
  }

  /** Makes the actor with a key its target and goes for it. */
  seekAttack(key: string): void {
    const target = this.actorOf(key);
    if (!target?.isAlive || !this.#canAct) return;
    if (this.isLeadRole && this.isWalkOrAttack) this.stopAllForNewAction(false);
    this.targetLockId = key;
    this.trigerTarget = target;
    this.turnAttack(target);
  }

  /** Goes on after an attack. The own role asks for another target when it has none left. */
  toIntervalAttack(): void {
    if (!this.liveVO || !this.targetLockId || !this.canControl) return;
    const { bossFighting, currBossId } = GlobalFlags;
    const target = this.actorOf(this.targetLockId);
    const bossWaits = this.isLeadRole && bossFighting && !!currBossId && currBossId !== this.targetLockId;
    if (!bossWaits && this.isAlive && target?.liveVO) {
      this.turnAttack(target);
      return;
    }
    this.stopAllToStand();
    if (this.isLeadRole) DispatchManager.dispatchEventN(ModuleCommand.LeadSearchNext);
  }

  /** Faces the target and raises `Avatar_UseSkill`, on which the skill is fought out and played. */
  useSkill(skillId: number, targetKey: string, point?: Point): void {
    const record = this.liveVO;
    const target = this.bg?.sceneVO?.playerDic.get(targetKey);
    const skill = record?.skillVOs?.get(skillId) ?? SkillConfig.getInstance().getSkillMode(skillId);
    const isSilenced = StatusType.isAddStatusType(this.mParam, StatusType.noSkillTypes);
    if (!record || !target || !skill || !this.isAlive || !this.animUnLock || isSilenced) return;

    const { x, y } = cellCentre(target.mX, target.mY);
    if (x !== this.pixx || y !== this.pixy) this.toturn(DirectUtil.Diff2Dir(x - this.pixx, y - this.pixy));
    if (!GlobalFlags.bossFighting) this.reachTarget();
    this.pose = BodyAnimator.ATTACK;
    this.lastuskill = skillId;
    DispatchManager.dispatchEventN(ModuleCommand.Avatar_UseSkill, this, skill, point, targetKey, this.stepNum);
    const { gcd = 0, cd = 0 } = levelOf(skill) ?? {};
    if (this.liveVO === record) record.gcdEndTime = FrameManager.currentTimer + gcd;
    skill.nextUseTime = FrameManager.currentTimer + cd;
  }

  /** Asks for the next hit of a skill. */
  continueUseSkill({ id, args, skillVO, target }: ContinuedMagic, point?: Point, combo = 0): void {
    if (!args || !this.isAlive || !(this.isControlled || args.reqType === 1)) return;
    DispatchManager.dispatchEventN(ModuleCommand.Avatar_UseSkill, this, skillVO, point, target?.mParam, id, combo);
  }

  /** Stops whatever it does, a jump too. All but players lose their skills and effects. */
  stopAll(): void {
    this.#giveUp();
    if (this.mType !== LiveThingType.PLAYERTYPE) {
      this.disposeAllMagic();
      this.onRemoveAllEff();
    }
    this.canControl = true;
    if (this.isJump) {
      this.isJump = false;
      DispatchManager.dispatchEventN(SceneEvent.JUMP_COMPLETE, this);
    }
    this.onStand();
  }

  /** Stops for an order. The own role then stops hunting by itself too, unless told otherwise. */
  stopAllForNewAction(_endsHunt = true): void {
    this.#giveUp();
  }

  stopAllToStand(): void {
    this.#giveUp();
  }

  override goBack(): void {
    this.stopAllToStand();
    super.goBack();
  }

  override toHit(): void {
    this.reachTarget(false);
    this.toPoint = undefined;
    super.toHit();
  }

  /** Another actor on its map. */
  protected actorOf(key: string): Player | undefined {
    const thing = this.elementLayer?.playerDic(key);
    return thing instanceof Player ? thing : undefined;
  }

  protected override renew(): void {
    super.renew();
    this.targetLockId = '';
    this.attackDis = this.stepNum = this.lastuskill = this.replaceSkill = this.nextActionTime = 0;
  }

  get #canAct(): boolean {
    return this.canControl && this.animUnLock;
  }

  #strike(skill: SkillDataVO, target: Player): void {
    this.useSkill(skill.id, target.mParam, new PointVO(target.tilex, target.tiley));
  }

  #giveUp(): void {
    this.recevieNpcRange();
    this.reachTarget();
    this.targetLockId = '';
  }
}
