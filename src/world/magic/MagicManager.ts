import { DebugAlert } from '#core/DebugAlert';
import type { Point } from '#core/objects/MathUtil';
import { ObjectPool } from '#core/objects/ObjectPool';
import { ConfigManager } from '#core/resources/ConfigManager';
import { ResPath } from '#core/resources/ResPath';
import { single } from '#core/Singleton';
import { IdGenerator } from '#core/schedule/IdGenerator';
import { BuffConfig, type BuffRow } from '#data/skills/BuffConfig';
import type { BuffInstance } from '#data/skills/BuffInstance';
import { SkillConfig } from '#data/skills/SkillConfig';
import type { SkillDataVO } from '#data/skills/SkillDataVO';
import { SkillIdConst } from '#data/skills/SkillIdConst';
import { StatusType } from '#data/skills/StatusType';
import { parseXml, type XmlElement } from '#engine';
import type { TurnbaseStateVO } from '#proto';
import { MagicConst } from '#tables/MagicConst';
import { FilterUtil } from '#ui/animation/FilterUtil';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { Avatar } from '#world/actors/Avatar';
import type { Player } from '#world/actors/Player';
import { magicClass } from './controller/magicClass';
import { type MagicArgs, PlayType } from './data/MagicArgs';
import { FOREVER } from './data/MagicEffect';
import {
  ContinueData,
  ContinueSectorData,
  ContinuousData,
  DartleData,
  MultiFallingData,
  RangeCircleData,
} from './data/specialRecords';
import { MagicConfig } from './MagicConfig';
import type { MagicController } from './MagicController';
import { MagicEffectVO } from './MagicEffectVO';
import { actorOn, isControlled, type MagicScene, sceneOf } from './MagicScene';
import { MagicUtil } from './MagicUtil';
import { directionTo, isSamePlace, pixelOf, placeOf, spotOf } from './places';
import { standAfterAttack } from './play/CasterAttack';
import { SkillActionVO } from './SkillActionVO';

/** The state for which a mark rises when a fighter falls into it. */
const STUNNED = { state: 1, mark: 303 };
/** The records whose number of hits a skill's level may set. */
const COUNTING_HITS = [MultiFallingData, DartleData, RangeCircleData, ContinuousData];

const definitionOf = (id: number, runId = 1) => MagicConfig.getInstance().getMagicArgs(id, runId);
const runningOn = (actor: Player, skillId: number, id = 0) =>
  actor.getMagic(id, skillId) as MagicController | undefined;
const keptOn = (actor: Player) => actor.effs as MagicEffectVO[];
const isStone = (stateType: number) => StatusType.stoneTypes.includes(stateType);
const tintOf = (stateType: number) => FilterUtil.StatusTypeEff[stateType];
const effectOfState = (stateType: number) => BuffConfig.getInstance().getStateById(stateType)?.eff;

/** Ends a use that nothing can play, so that whoever waits for it goes on. */
function skip(use: SkillActionVO, caster: Player): void {
  use.finish();
  if (!caster.liveVO) return;
  standAfterAttack(caster);
  caster.onAttackComplete();
}

/** Starts a play where its caster stands and aims it at a spot. */
function aim(args: MagicArgs, caster: Player, spot: Point & { direction?: number }): void {
  args.caster = caster;
  args.position = placeOf(caster);
  args.destination = pixelOf(args.scene.sceneBG, spot);
  args.setDestPointVO(spot.x, spot.y, spot.direction);
}

/** Turns the caster to the spot of its use, and gives that spot with the direction. */
function face(caster: Player, use: SkillActionVO): Point & { direction: number } {
  const stand = spotOf(caster);
  const { x, y } = use.towardPoint ?? stand;
  const direction = isSamePlace(stand, { x, y }) ? caster.liveVO!.dir : directionTo(stand, { x, y });
  caster.toturn(direction);
  return (use.towardPoint = { x, y, direction });
}

/** The number of blows of a dig, or the hits of the skill's level, stay in the record until the next play sets them. */
function setHits({ magicData, isMutiAttack }: MagicArgs, use: SkillActionVO, skill: SkillDataVO): void {
  const level = MagicUtil.levelOf(skill);
  if (magicData instanceof ContinueData && use.digNum) magicData.count = use.digNum;
  if (!magicData || !isMutiAttack || !skill.isMutiAtk || !level) return;
  const [demageGap, hits] = [Number(level.parameter2) || 0, Number(level.parameter3) || 0];
  if (magicData instanceof ContinueSectorData) Object.assign(magicData, { demageGap, count: hits });
  else if (COUNTING_HITS.some(kind => magicData instanceof kind))
    Object.assign(magicData, { demageGap, demageCount: hits });
}

/** The one way to show a skill or an effect: it finds the definition and runs the controller of its type. */
export class MagicManager {
  static getInstance(): MagicManager {
    return single(MagicManager);
  }

  init(): void {
    const file = MagicConfig.getInstance().magicXMLMap ? undefined : ConfigManager.getConfig(ResPath.MAGIC_XML);
    if (file) this.initXml(parseXml(file));
  }

  initXml(document: XmlElement): void {
    MagicConfig.getInstance().initXml(document);
  }

  copyMagicArgs(entry: MagicArgs): MagicArgs {
    return entry.copy();
  }

  /** Gives the controller unless the type has none, or the play is over at once. */
  playMagic(args: MagicArgs): MagicController | undefined {
    const kind = magicClass[args.magicType];
    if (!kind) {
      args.vo?.finish();
      args.dispose();
      return undefined;
    }
    const magic = ObjectPool.getObject(kind);
    magic.run(args);
    return magic.isRunning ? magic : undefined;
  }

  /** Ends the effects that a definition would have placed for its target. */
  stopMagic(args: MagicArgs): void {
    MagicUtil.removeEffects(args);
    args.dispose();
  }

  /** Plays a skill use, which belongs to the play from now on. Its callback comes once, whatever happens. */
  toResponseAttack(use: SkillActionVO, caster: Player, skill: SkillDataVO, scene: MagicScene): void {
    // A further hit counts hits with its `combo`, and no steps.
    const entry = definitionOf(use.skillId, skill.combo > 1 && !use.attackNum ? use.combo : 1);
    if (!entry || !magicClass[entry.magicType] || !caster.liveVO) {
      skip(use, caster);
      return;
    }
    const spot = face(caster, use);
    const target = actorOn(scene, use.targetUUId);
    const running = runningOn(caster, use.skillId, use.id) ?? runningOn(caster, use.skillId);
    const isSword = entry.magicType === MagicConst.FlightAttack;
    const mayBeginBefore = entry.reqType === 1 && isControlled(caster) && !isSword;
    if (mayBeginBefore && (use.attackNum > 0 || running?.awaitsUse)) {
      this.#answer(running, use, caster, target);
      return;
    }
    if (running && (use.attackNum > 0 || skill.id === SkillIdConst.lianxian) && !isSword) {
      aim(Object.assign(running.play, { type: PlayType.use, target }), caster, spot);
      running.takeUse(use);
      if (use.attackNum > 0 || entry.isMutiAttack) running.onServiceBack();
      else running.run(running.play);
      return;
    }
    const args = Object.assign(entry.copy(), { type: PlayType.use, vo: use, scene, target });
    aim(args, caster, spot);
    if (args.actions?.some(action => action.executer === MagicConst.EXECUTE_SELF)) caster.pose = BodyAnimator.ATTACK;
    setHits(args, use, skill);
    // A sword that is out takes the next use too.
    if (running && isSword) running.run(args);
    else this.playMagic(args);
  }

  /** Shows a buff on an actor: its effect, its tint, and what its states do to the body. */
  onPlayBuffEffect(actor: Player, buff: BuffInstance, attacker?: Player): void {
    const { effect, status = [] } = buff.buffMode;
    if (effect) this.#playBuff(actor, effect, buff.isForever ? FOREVER : buff.timeOut, attacker);
    actor.bg?.checkAlpha(actor);
    const isSilenced = StatusType.isAddStatusType(actor.mParam, StatusType.noSkillTypes);
    if (isSilenced && actor.pose === BodyAnimator.ATTACK) actor.onStand();
    for (const { stateType } of status) {
      const isRooted = StatusType.noMoveTypes.includes(stateType);
      if (isRooted && actor instanceof Avatar && actor.leftTime > 0) actor.stopAllToStand();
      if (isStone(stateType)) actor.toStone(true);
      const tint = tintOf(stateType);
      if (tint) actor.addFilter(tint);
    }
  }

  onRemoveBuffEffect(actor: Player, { effect, status = [] }: BuffRow): void {
    // Other buffs may have the same look.
    const others = BuffConfig.allBuffedLiveDict.get(actor.mParam)?.buffs ?? [];
    const left = others.flatMap(({ states }) => states);
    if (effect && !others.some(({ buffMode }) => buffMode.effect === effect)) {
      if (definitionOf(effect)?.replaceSkill && actor instanceof Avatar) actor.replaceSkill = 0;
      this.onRemoveMagicEffect(actor, effect, true);
    }
    actor.bg?.checkAlpha(actor);
    for (const { stateType } of status) {
      if (isStone(stateType) && !left.some(isStone)) actor.toStone(false);
      const tint = tintOf(stateType);
      if (tint && !left.some(state => tintOf(state) === tint)) actor.cleanFilter(tint);
    }
  }

  /** Shows the states of a fighter: their icons, and the effects of those that have one. */
  onPlayStateEffect(actor: Player | undefined, states: TurnbaseStateVO, scene?: MagicScene): void {
    if (!actor) return;
    actor.setStateList2(states);
    const stage = scene ?? sceneOf(actor);
    if (!states.stateType || !stage) return;
    for (const state of states.addStateList ?? []) {
      if (state === STUNNED.state) stage.sceneBG.topLayer.hurtTextTip(undefined, actor, 0, STUNNED.mark);
    }
    for (const stateType of states.stateType) {
      const effect = effectOfState(stateType);
      const entry = effect ? definitionOf(effect) : undefined;
      if (entry) this.#keepUp(entry, actor, stage, FOREVER);
    }
  }

  onRemoveStateEffect(actor: Player, stateTypes: readonly number[]): void {
    for (const stateType of stateTypes) this.onRemoveMagicEffect(actor, effectOfState(stateType), true);
  }

  /** Plays an effect on an actor anew. With a `param`, one that runs is given the values instead. */
  onPlayMagicEffect(request: MagicEffectVO): MagicController | undefined {
    const { player, effId, param, repeat } = request;
    if (!player?.liveVO) return undefined;
    const running = runningOn(player, effId);
    if (!param) running?.dispose(true, true);
    if (repeat) MagicEffectVO.push(keptOn(player), request);
    if (repeat && !player.getVisible() && !param?.['heroBorn']) return undefined;
    const scene = request.scene ?? sceneOf(player);
    const entry = definitionOf(effId);
    if (!entry || !scene) return undefined;
    for (const record of [entry.magicData ?? []].flat()) Object.assign(record, param);
    if (!running?.isRunning) return this.#start(this.#playOf(request, entry, player, scene), player);
    running.onServiceBack();
    return running;
  }

  /** Plays the repeating effects of an actor that shows again. */
  replayEffects(actor: Player): void {
    for (const request of [...keptOn(actor)].reverse()) this.onPlayMagicEffect(request);
  }

  /** Ends all that plays on an actor, with the effects that it has placed. */
  removeEffects(actor: Player): void {
    for (const magic of [...actor.getAllMagic()].reverse()) (magic as MagicController).removeEffAddDispose();
  }

  /** With `stopIfIdle`, what the effect has left behind goes too when it no longer runs. */
  onRemoveMagicEffect(actor: Player | undefined, effectId: number | undefined, stopIfIdle = false): void {
    if (!effectId || !actor?.liveVO) return;
    MagicEffectVO.remove(keptOn(actor), effectId);
    const running = runningOn(actor, effectId);
    running?.dispose(true);
    const scene = sceneOf(actor);
    const entry = !running && stopIfIdle ? definitionOf(effectId) : undefined;
    if (entry && scene) this.stopMagic(Object.assign(entry.copy(), { scene, target: actor }));
  }

  /** The server answers a play that began here. */
  #answer(running: MagicController | undefined, use: SkillActionVO, caster: Player, target: Player | undefined): void {
    if (running) {
      Object.assign(running.play, { type: PlayType.use, target });
      running.takeUse(use);
      running.onServiceBack();
      return;
    }
    DebugAlert.alert_message(`${use.skillId}的magicBase对象reqType==1:${use.id}已经销毁`);
    caster.onStand();
    caster.canControl = true;
    skip(use, caster);
  }

  #playBuff(actor: Player, effect: number, ms: number, attacker: Player | undefined): void {
    const entry = definitionOf(effect);
    const scene = sceneOf(actor);
    if (entry?.replaceSkill && actor instanceof Avatar) actor.replaceSkill = entry.skillId;
    if (!entry || entry.replaceSkill || !scene) return;
    if (!entry.isMutiAttack || !attacker?.liveVO) {
      this.#keepUp(entry, actor, scene, ms);
      return;
    }
    // The attacker goes on striking for as long as the buff lasts.
    const running = runningOn(actor, effect);
    if (running) {
      running.resetTimeOutDispose(ms);
      return;
    }
    if (!SkillConfig.getInstance().getSkillMode(entry.skillId)) SkillIdConst.ServerSkill.add(entry.skillId);
    const args = this.#effectOn(attacker, entry, scene, { attackHurts: [{ targetId: actor.mParam }] });
    aim(Object.assign(args, { duration: ms, target: actor }), attacker, spotOf(actor));
    this.#start(args, actor);
  }

  /** Lets an effect last on an actor for some ms from now. One that is there goes on, and only fits the body anew. */
  #keepUp(entry: MagicArgs, actor: Player, scene: MagicScene, ms: number): void {
    const running = runningOn(actor, entry.skillId);
    if (running?.isLasting) {
      running.prolong(ms);
      running.effects.fitBearer();
      return;
    }
    running?.dispose(true);
    const args = this.#effectOn(actor, entry, scene);
    this.#start(Object.assign(args, { type: PlayType.lasting, duration: ms, timeOut: ms }), actor);
  }

  #playOf(request: MagicEffectVO, entry: MagicArgs, player: Player, scene: MagicScene): MagicArgs {
    const { callBack, callBackCaller, callBackParam = [], targets, tarX = 0, tarY = 0 } = request;
    const attackHurts = targets?.map(target => ({ targetId: target.mParam }));
    const args = this.#effectOn(player, entry, scene, { callBack, callBackCaller, callBackParam, attackHurts });
    if (request.repeat) Object.assign(args, { type: PlayType.lasting, timeOut: FOREVER });
    if (tarX <= 0 && tarY <= 0) return args;
    const spot = { x: tarX, y: tarY };
    player.toturn(directionTo(spotOf(player), spot));
    aim(args, player, spot);
    return args;
  }

  /** A play that is no skill use. Its id is below 0, where that of no use is. */
  #effectOn(caster: Player, entry: MagicArgs, scene: MagicScene, fields: Partial<SkillActionVO> = {}): MagicArgs {
    const vo = SkillActionVO.create({ ...fields, id: Number(IdGenerator.newFunId()), type: 0 });
    const places = { position: placeOf(caster), destination: placeOf(caster) };
    return Object.assign(entry.copy(), { type: PlayType.use, vo, scene, caster }, places);
  }

  #start(args: MagicArgs, bearer: Player): MagicController | undefined {
    const magic = this.playMagic(args);
    if (!magic) return undefined;
    const { life } = bearer;
    bearer.addMagic(magic);
    magic.scope.onEnd(() => bearer.life === life && bearer.removeMagic(magic));
    return magic;
  }
}
