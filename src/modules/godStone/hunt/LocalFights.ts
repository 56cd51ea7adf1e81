import type { Point } from '#core/objects/MathUtil';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { RunScope } from '#core/schedule/RunScope';
import { GameData } from '#data/GameData';
import { LiveThingType } from '#data/roles/LiveThingType';
import type { LiveThingVO } from '#data/roles/LiveThingVO';
import { SettingManager } from '#data/SettingManager';
import type { SkillDataVO } from '#data/skills/SkillDataVO';
import { Handler } from '#engine';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import type { Avatar } from '#world/actors/Avatar';
import { BOSS_SKILL } from '#world/actors/chooseSkill';
import { LeadRole } from '#world/actors/LeadRole';
import type { Hurt } from '#world/magic/data/Hurt';
import { MagicConfig } from '#world/magic/MagicConfig';
import { MagicManager } from '#world/magic/MagicManager';
import { MagicUtil } from '#world/magic/MagicUtil';
import { SkillActionVO } from '#world/magic/SkillActionVO';
import { SceneController } from '#world/scene/SceneController';
import type { GodStoneModule } from '../GodStoneModule';
import { actorOf } from './mainScene';

const RESOLVE_MS = 10;
const QI_BLOOD_MS = 200;
const QI_BLOOD_ODDS = 0.5;
const DEATH_MS = 800;
/** From this `demageStartType` on, a skill waits for hurts that only a server sends. */
const LATE_DAMAGE = 2;

/** Every hit takes one point. A boss shrugs off heroes, and falls to the one skill that is made for it. */
function damageOf(attacker: LiveThingVO, skillId: number, { isBoss, remainBlood }: LiveThingVO): number {
  if (!isBoss) return 1;
  if (attacker.mType === LiveThingType.PET) return 0;
  return Object.values(BOSS_SKILL).includes(skillId) ? remainBlood : 1;
}

/** Decides the attacks of the main scene, of which the server hears nothing, and has them played. */
export class LocalFights {
  #scope = new RunScope();

  constructor(private readonly module: GodStoneModule) {}

  /** A use of a skill, or a further hit of the play with an id. */
  onRequestFight_S(
    actor: Avatar,
    skill: SkillDataVO | null | undefined,
    point?: Point,
    targetId = '',
    id = 0,
    hit = 0,
  ): void {
    if (!skill || !actor.onMainMap) return;
    const { life } = actor;
    const fields: Partial<SkillActionVO> = hit ? { id, skillId: skill.id, combo: hit, attackNum: hit } : {};
    if (point) fields.towardPoint = { x: point.x, y: point.y };
    this.#scope.after(RESOLVE_MS, () => {
      // A further hit of a play that is over would begin another.
      if (actor.life !== life || (hit && !actor.getMagic(id, skill.id))) return;
      if (actor.mType === LiveThingType.MONTYPE) this.onMonsterAttack(actor, skill.id, fields);
      else this.#resolve(actor, skill, targetId, fields);
    });
  }

  /** It is only a show: no monster hurts the role. */
  onMonsterAttack(monster: Avatar, skillId: number, fields: Partial<SkillActionVO> = {}): void {
    const { UUID: targetId, mX: x, mY: y } = GameData.roleVO;
    this.#play(monster, skillId, [{ targetId, changeHp: 0 }], { towardPoint: { x, y }, ...fields });
  }

  stop(): void {
    this.#scope.end();
    this.#scope = new RunScope();
  }

  #resolve(
    attacker: Avatar,
    { id, levels: [level] }: SkillDataVO,
    targetId: string,
    fields: Partial<SkillActionVO>,
  ): void {
    const { scene } = LayerManager;
    const record = attacker.liveVO;
    if (!scene || !record) return;
    const targets = level ? MagicUtil.getTargets2(attacker, level, targetId, scene) : [];
    const standing = targets.filter(({ remainBlood }) => remainBlood > 0);
    const hurts = standing.map(target => this.#hurt(target, damageOf(record, id, target), record.UUID));
    const fightsOn = attacker instanceof LeadRole && !fields.attackNum && (standing[0]?.remainBlood ?? 0) > 0;
    if (fightsOn) attacker.setAttackComplete(attacker, attacker.toIntervalAttack);
    this.#play(attacker, id, hurts, fields);
  }

  /** `remainBlood` counts a hit at once, `hp` when it is shown. */
  #hurt(target: LiveThingVO, damage: number, attackerId: string): Hurt {
    const left = (target.remainBlood -= damage);
    if (left <= 0) this.#doom(target, attackerId);
    return {
      targetId: target.UUID,
      changeHp: -damage,
      // A slow skill that lands after a later one must not give life back.
      get hp() {
        return { value: Math.min(left, target.hp) };
      },
    };
  }

  #doom(target: LiveThingVO, attackerId: string): void {
    const { UUID: id, mX: x, mY: y, mType } = target;
    const actor = actorOf(id);
    actor?.recevieNpcRange();
    actor?.reachTarget();
    actor?.finalDestroy(new Handler(actor, actor.dispose));
    DispatchManager.dispatchEventN(ModuleCommand.ROLE_DEAD_EVENT, target, attackerId, '');
    if (mType !== LiveThingType.MONTYPE) return;
    if (id !== GlobalFlags.currBossId && Math.random() < QI_BLOOD_ODDS) {
      this.#scope.after(SettingManager.getTime2(QI_BLOOD_MS), () => this.module.spoils.dropQixue({ x, y }));
    }
    this.#scope.after(SettingManager.getTime2(DEATH_MS), () => this.module.hangUp.forget(id));
  }

  #play(attacker: Avatar, usedSkill: number, attackHurts: readonly Hurt[], fields: Partial<SkillActionVO>): void {
    const { scene } = LayerManager;
    const { skillId = attacker.replaceSkill || usedSkill } = fields;
    const definition = MagicConfig.getInstance().getMagicArgs(skillId, 1);
    if (!scene || !definition || definition.demageStartType >= LATE_DAMAGE) return;
    const ownerId = attacker.mParam;
    const targetUUId = attackHurts[0]?.targetId ?? '';
    const { mX: x, mY: y } = actorOf(targetUUId)?.liveVO ?? attacker.liveVO!;
    const callBack = () => SceneController.getInstance().onInjuryHandler({ ownerId, attackHurts });
    const use = SkillActionVO.create({
      skillId,
      ownerId,
      targetUUId,
      towardPoint: { x, y },
      attackHurts,
      callBack,
      ...fields,
    });
    MagicManager.getInstance().toResponseAttack(use, attacker, MagicUtil.getSkillVO(skillId), scene);
  }
}
