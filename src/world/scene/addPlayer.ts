/*
 * Puts players on a scene and refreshes those already there, the client's own role among them. The
 * user's data goes into a RoleVO, found by userId or newly entered, and the actor is then set from
 * that record, so the record has to be up to date first. A user that yields no record gives
 * undefined and gets no actor.
 */
import { notice1 } from '#core/globals';
import { ObjectPool } from '#core/objects/ObjectPool';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { GameData } from '#data/GameData';
import { LiveThingType } from '#data/roles/LiveThingType';
import { RoleVO } from '#data/roles/RoleVO';
import type { UserVO } from '#proto';
import { RoleType } from '#tables/Enumerations';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { Role } from '../actors/Role';
import { debugLine } from './debugLine';
import { type Gear, takeGear } from './entries';
import { type GameScene, MAIN_SCENE } from './GameScene';
import { addRecord, enlist, findThing, place } from './sceneThings';

/** None for a user without an id, or with that of something else. */
function recordOf(scene: GameScene, user: UserVO): RoleVO | undefined {
  const { userId, nickName } = user;
  if (!userId) {
    notice1(HtmlUtil.escape(`玩家${nickName}的userId不能为空`));
    return undefined;
  }
  const record = scene.sceneVo.playerDic.get(userId) ?? addRecord(scene, userId, LiveThingType.PLAYERTYPE, RoleVO);
  // The id may belong to a monster or a hero, whose record stays untouched.
  if (!(record instanceof RoleVO)) {
    notice1(HtmlUtil.escape(`玩家id跟${record.mType}重复${userId}`));
    return undefined;
  }
  record.type = RoleType.user;
  record.updateUserVO(user);
  // Has to follow updateUserVO, or it would copy the hp from before the update.
  record.remainBlood = record.hp;
  record.checkSuit();
  record.setPos(user.x, user.y, user.direction);
  record.land = user.land;
  debugLine('玩家', () => `${userId}添加${userId} ${record.name} ${record.mX} ${record.mY}`);
  return record;
}

/**
 * Runs for new actors only, so a player who is merely refreshed is not initialised again.
 */
function makeActor(scene: GameScene, record: RoleVO): Role {
  const actor = ObjectPool.getObject(Role);
  actor.init(record, scene.zoom || 1);
  actor.liveType = 1;
  return actor;
}

/**
 * A record not marked as own still counts when server and name both match; a name alone would not
 * tell apart players of two servers.
 */
function isOwnRole({ isOwn, serverId, name }: RoleVO): boolean {
  return isOwn || (serverId === GameData.roleVO.serverId && name === GameData.roleVO.name);
}

/** Puts a player on a scene, or tells the one who is there what is new. */
export function addPlayer(user: UserVO, gear: Gear | undefined, scene: GameScene): Role | undefined {
  const record = recordOf(scene, user);
  if (!record) return undefined;
  takeGear(record, gear);
  const actor = findThing(scene, record.UUID, Role) ?? makeActor(scene, record);
  actor.setBG(scene.sceneBG);
  // Also stops a player who is walking, so a refresh puts it on the given cell at once.
  place(scene, actor, record);
  actor.toturn(record.dir, false);
  actor.setEquipId(BodyAnimator.CLOTH, record.clothId);
  actor.setEquipId(BodyAnimator.HORSE, record.horseId);
  actor.canBeHited = actor.alwaysShowName = false;
  actor.needCalHeight = true;
  actor.showHP = scene.showHpName;
  actor.setHPList(record.hpVO, record.angleVO);
  if (record.hp > 0 && record.hpMax > 0) actor.onStand();
  else actor.onDead();
  actor.refreshHeadTop();
  enlist(scene, actor);
  // Overrides the 1 from makeActor, for new and known players alike.
  if (GameData.mapMode?.isRobotMap) actor.liveType = 0;
  DispatchManager.dispatchEventN(ModuleCommand.AVATAR_ADD, record, actor);
  // The role's double in a fight is kept out by the check of the scene's name.
  if (scene.name === MAIN_SCENE && isOwnRole(record)) scene.sceneBG.RSRole = actor;
  return actor;
}
