import { HPVO, LimitVO, LogoVO, TurnbaseTargetVO, UserVO } from '#core/net/records/index';
import { anyOf } from '#core/objects/anyOf';
import { single } from '#core/Singleton';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { IdGenerator } from '#core/schedule/IdGenerator';
import { TimerManager } from '#core/schedule/TimerManager';
import { GameData } from '#data/GameData';
import { ClothConfig } from '#data/roles/ClothConfig';
import { LiveThingType } from '#data/roles/LiveThingType';
import { SceneVO } from '#data/scene/SceneVO';
import type { DisplayNode } from '#engine';
import { ModuleCommand } from '#tables/ModuleCommand';
import { SceneConst } from '#tables/SceneConst';
import type { Avatar } from '#world/actors/Avatar';
import type { Monster } from '#world/actors/Monster';
import type { Role } from '#world/actors/Role';
import { MagicManager } from '#world/magic/MagicManager';
import { MagicUtil } from '#world/magic/MagicUtil';
import { SkillActionVO } from '#world/magic/SkillActionVO';
import { Facing, FIGHT_SCENE, GameScene } from '#world/scene/GameScene';
import { SceneController } from '#world/scene/SceneController';

const USE_ID = 2;
const PAUSE_MS = 20;
/** A kind of damage that shows nothing. */
const UNSEEN = -999_999;

const full = (points: number) => new LimitVO(`${points}`, `${points}`);

/** Those of a player come with its clothes. */
function skillsOf(actor: Avatar | undefined): readonly number[] | undefined {
  const record = actor?.liveVO;
  if (record?.mType !== LiveThingType.PLAYERTYPE) return record?.skillIds;
  return ClothConfig.getInstance().getClothByRes(`${record.clothId}`)?.skillIds;
}

/** A small scene for windows, in which the role shows its skills on a monster. It is cleared when it leaves the stage. */
export class UIFightScene {
  static getInst(): UIFightScene {
    return single(UIFightScene);
  }

  readonly uiSceneVO = Object.assign(new SceneVO(), { atkShakeTarget: true });
  readonly uiScene = new GameScene(FIGHT_SCENE, this.uiSceneVO);
  /** No play is running. */
  canPlaySkill = true;
  atker: Avatar | undefined;
  target: Avatar | undefined;

  constructor() {
    Object.assign(this.uiScene, { posFix: true, showHpName: false, resScale: SceneConst.fightScale });
    this.uiScene.on('leave', this, this.#clear);
    this.init();
  }

  /** Gives it a size, how many times as fast as their pace skills play, and the scale of its actors. */
  init(width = 600, height = 500, speed = 2, zoom = 1.5): void {
    this.uiScene.zoom = zoom;
    this.uiSceneVO.beiSpeed = speed;
    this.uiScene.init(width, height);
  }

  /** Shows it in a window, with the own role in it. */
  addSceneTo(parent: DisplayNode, x = 0, y = 0, roleX = -120, roleY = 270): Role | undefined {
    const { UUID: userId, clothId: clothesId, sex, job } = GameData.roleVO;
    parent.addChild(this.uiScene).move(x, y).run();
    this.canPlaySkill = true;
    const look = { logo: Object.assign(new LogoVO(), { clothesId }), head: { sex, job, head: 0, frame: 0 } };
    const stand = { x: roleX, y: roleY, direction: Facing.RIGHT };
    const user = Object.assign(new UserVO(), { userId, hp: new HPVO(full(100)) }, look, stand);
    const role = SceneController.getInstance().refresher.addOrUpdatePlayers(user, undefined, this.uiScene);
    this.atker = role;
    return role;
  }

  addMonster(templateId: number, x = 120, y = 270): Monster | undefined {
    const entry = { id: IdGenerator.newObjId(), templateId, level: 0, hp: full(100), x, y, direction: Facing.LEFT };
    const monster = SceneController.getInstance().refresher.addMonsters(entry, undefined, this.uiScene);
    this.target = monster;
    return monster;
  }

  /** Plays any one of the attacker's skills, unless a play is running. */
  attack(onEnd?: () => void): void {
    this.#begin(anyOf, onEnd);
  }

  /** Plays all of them, in their order. */
  attackMuti(onEnd?: () => void): void {
    this.#begin(all => all, onEnd);
  }

  /** Plays a skill, or several one after the other. */
  playSkill(
    skills: number | readonly number[] | undefined,
    attacker: Avatar,
    target?: Avatar,
    onEnd?: () => void,
  ): void {
    const [skillId, ...rest] = typeof skills === 'number' ? [skills] : (skills ?? []);
    if (skillId === undefined) {
      this.canPlaySkill = true;
      onEnd?.();
      return;
    }
    if (!target?.liveVO) return;
    const { UUID, mX: x, mY: y } = target.liveVO;
    const attackHurts = [Object.assign(new TurnbaseTargetVO(UUID, '0', new HPVO(full(1000)), UNSEEN), { changeHp: 0 })];
    const aim = { ownerId: attacker.mParam, targetUUId: UUID, towardPoint: { x, y }, attackHurts };
    DispatchManager.addEventListener(ModuleCommand.PLAY_NEXT_ROUND_FIGHT, this.onAttackEnd, this, [
      attacker,
      rest,
      onEnd,
    ]);
    const use = SkillActionVO.create({ id: USE_ID, skillId, ...aim });
    MagicManager.getInstance().toResponseAttack(use, attacker, MagicUtil.getSkillVO(skillId), this.uiScene);
  }

  private onAttackEnd(attacker: Avatar, rest: number[], onEnd: (() => void) | undefined, ended: Avatar): void {
    if (ended !== attacker) return;
    this.#stopListening();
    TimerManager.setTimeout(this.playSkill, this, PAUSE_MS).push(rest, this.atker, this.target, onEnd);
  }

  #begin(choose: (all: readonly number[]) => number | readonly number[] | undefined, onEnd?: () => void): void {
    if (!this.canPlaySkill) return;
    this.canPlaySkill = false;
    const all = skillsOf(this.atker);
    if (all && this.atker) this.playSkill(choose(all), this.atker, this.target, onEnd);
  }

  #stopListening(): void {
    DispatchManager.removeEventListener(ModuleCommand.PLAY_NEXT_ROUND_FIGHT, this.onAttackEnd, this);
  }

  #clear(): void {
    this.#stopListening();
    TimerManager.clearTimeout(this.playSkill, this);
    this.uiScene.removeRoleFromScene();
    this.uiScene.sceneBG.dispose();
    this.uiSceneVO.dispose();
    this.atker = this.target = undefined;
    this.canPlaySkill = true;
  }
}
