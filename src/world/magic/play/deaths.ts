import { DirectUtil } from '#core/objects/DirectUtil';
import type { Point } from '#core/objects/MathUtil';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { RunScope } from '#core/schedule/RunScope';
import type { LiveThingVO } from '#data/roles/LiveThingVO';
import { MonsterConfig } from '#data/scene/MonsterConfig';
import { SkillIdConst } from '#data/skills/SkillIdConst';
import { eases } from '#engine';
import { MagicConst } from '#tables/MagicConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import type { Player } from '#world/actors/Player';
import { TileUtil } from '#world/paths/TileUtil';
import type { DeathFlyVO } from '../data/DeathFlyVO';
import type { MagicArgs } from '../data/MagicArgs';
import { MagicUtil } from '../MagicUtil';
import { directionTo, isPictureMap, pixelOf } from '../places';

/** Shown where a monster leaves no body. */
const VANISH_EFFECT = 10001;
const KNOCK_BACK = { cells: 5, ms: 200 };

type Arc = Pick<DeathFlyVO, 'upDelay' | 'upTime' | 'upHeight' | 'downTime'>;

const isMonster = (record: LiveThingVO) => MagicUtil.isTargetCanFightBack(record);
const hasNoBody = (record: LiveThingVO) =>
  isMonster(record) && !!MonsterConfig.getInstance().getMonsterMode(record.templateId)?.noDie;

/** In a fight: a death that no skill shows. */
export function dieInPlace(actor: Player): void {
  if (!actor.liveVO || actor.isPlayDie) return;
  actor.isPlayDie = true;
  if (hasNoBody(actor.liveVO)) vanish(actor);
  else actor.onDead();
}

/** Lets an actor die as the definition says. Only monsters of the main scene are thrown. */
export function playDieAction(actor: Player, play: MagicArgs): void {
  const record = actor.liveVO;
  if (!record || actor.isPlayDie) return;
  const kind = isMonster(record) ? play.targetDeathType : MagicConst.NONE;
  const isThrown = kind !== MagicConst.NONE && actor.canBeHited && !isPictureMap(play.scene.sceneBG);
  // In a fight, who is to be revived needs his body.
  const willRise = isPictureMap(play.scene.sceneBG) && record.remainBlood > 0;
  const leavesNoBody = !willRise && hasNoBody(record);
  actor.isPlayDie = true;
  actor.dieType = kind;
  if (isThrown && kind !== MagicConst.FLY_BOUNCE) knockBack(actor, play, leavesNoBody);
  else if (isThrown && play.deathFly) knockFlying(actor, play, play.deathFly);
  else if (leavesNoBody) vanish(actor);
  else actor.onDead();
}

/** Throws a body into the air and lets it fall. */
export function toss(scope: RunScope, actor: Player, arc: Arc, landed?: () => void): void {
  const fall = () => {
    actor.isDieFly = false;
    scope.tween(actor.bodyLayer, { y: 0 }, arc.downTime, { ease: eases.Circ.easeIn, complete: landed });
  };
  const rise = { ease: eases.Circ.easeOut, delay: arc.upDelay, complete: fall };
  scope.tween(actor.bodyLayer, { y: -arc.upHeight }, arc.upTime, rise);
}

function vanish(actor: Player): void {
  actor.hideShadow();
  actor.hideName();
  actor.showHP = false;
  DispatchManager.dispatchEventN(ModuleCommand.PLAY_MAGIC_EFFECT, actor, VANISH_EFFECT);
  actor.disposePlayer(true, actor.mParam, 0);
}

/** A death goes on when the play is over, but not when the actor is. */
function dyingOf(actor: Player): RunScope {
  const scope = new RunScope();
  const { life } = actor;
  scope.everyFrame(() => actor.life !== life && scope.end());
  actor.isDieFly = true;
  actor.onDead();
  return scope;
}

function cellBehind({ tilex, tiley }: Player, direction: number, cells: number): Point {
  return TileUtil.getExtensionPoint2(tilex, tiley, direction, cells);
}

function slide(scope: RunScope, actor: Player, { x, y }: Point, ms: number, complete: () => void): void {
  scope.tween(actor, { pixx: x, pixy: y }, ms, { ease: eases.Circ.easeOut, complete });
}

/** A monster has no pose for lying dead, so it must not stay where it comes to rest. */
function knockBack(actor: Player, { position, scene }: MagicArgs, leavesNoBody: boolean): void {
  const cell = cellBehind(actor, directionTo(position, actor), KNOCK_BACK.cells);
  const scope = dyingOf(actor);
  slide(scope, actor, pixelOf(scene.sceneBG, cell), KNOCK_BACK.ms, () => {
    const { hp, mX, mY } = actor.liveVO!;
    scope.end();
    if (hp > 0) actor.setPos(mX, mY);
    if (actor.pose === BodyAnimator.STAND) actor.canControl = true;
    actor.dieType = MagicConst.NONE;
    if (hp <= 0 && leavesNoBody) vanish(actor);
  });
}

function knockFlying(actor: Player, { position, scene, skillId }: MagicArgs, flight: DeathFlyVO): void {
  const hasNoOrigin = SkillIdConst.ServerSkill.has(skillId);
  const direction = hasNoOrigin ? DirectUtil.Opposite(actor.liveVO!.dir) : directionTo(position, actor);
  const cell = cellBehind(actor, direction, flight.distTile);
  Object.assign(actor, { tilex: cell.x, tiley: cell.y });
  const scope = dyingOf(actor);
  let motions = 2;
  const settle = () => --motions || scope.end();
  slide(scope, actor, pixelOf(scene.sceneBG, cell), flight.duration, settle);
  toss(scope, actor, flight, () => {
    settle();
    actor.dieType = MagicConst.NONE;
    if (actor.liveVO!.remainBlood > 0) return;
    vanish(actor);
  });
}
