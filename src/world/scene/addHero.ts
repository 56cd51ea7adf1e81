/*
 * Puts the heroes that accompany a player on a scene, in or out of a fight. An entry first yields
 * a record, which takes its place, direction and speed from the owner's record. The record then
 * drives an actor, found under the same key or drawn from the pool. The owner must therefore be in
 * the scene's playerDic before its heroes come. Heroes of this client's own role are also tied to
 * that role and announced to the rest of the client.
 */
import { notice1 } from '#core/globals';
import { ObjectPool } from '#core/objects/ObjectPool';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { GameData } from '#data/GameData';
import { LiveThingType } from '#data/roles/LiveThingType';
import type { LiveThingVO } from '#data/roles/LiveThingVO';
import { PetDataManager } from '#data/roles/PetDataManager';
import type { MapPoint } from '#data/scene/points';
import { RoleType } from '#tables/Enumerations';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { BattlePet } from '../actors/BattlePet';
import { TileUtil } from '../paths/TileUtil';
import { debugLine } from './debugLine';
import type { HeroEntry } from './entries';
import type { GameScene } from './GameScene';
import { addRecord, enlist, findThing, place } from './sceneThings';

/** A hero is a little faster than its owner, so that it keeps up. */
const EXTRA_SPEED = 5;
const FIRST_LEFTWARD = 4;

/**
 * A hero already known keeps its record as it stands, so a new level or templateId in the entry is
 * not taken over. An id held by another kind of thing, or a templateId without a template, brings
 * a notice and no record.
 */
function recordOf(scene: GameScene, { id, userId, templateId, level = 0 }: HeroEntry): LiveThingVO | undefined {
  const known = scene.sceneVo.playerDic.get(id);
  if (known?.mType === LiveThingType.PET) return known;
  const template = PetDataManager.getInstance().getPetMode(templateId);
  if (known || !template) {
    notice1(HtmlUtil.escape(known ? `侠客id跟${known.mType}重复${id}` : `侠客tid${templateId}不存在`));
    return undefined;
  }
  return Object.assign(addRecord(scene, id, LiveThingType.PET), {
    type: RoleType.pet,
    level,
    hpVO: { value: '100', valueLimit: '100' },
    owner: userId,
    skillIds: [...template.skillArr],
    clothId: template.res,
    name: template.name,
  } satisfies Partial<LiveThingVO>);
}

/** The slot of its kind of fighting, or else a place beside its owner. */
function placeInFight(owner: LiveThingVO, fightType = -1): MapPoint {
  // A dir below 4 keeps the sign of x, the others mirror it. Without a slot, an owner at 100, 200
  // has its hero at 150, 290 with dir 2, but at 50, 290 with dir 6.
  const side = owner.dir < FIRST_LEFTWARD ? 1 : -1;
  const slot = TileUtil.posList[TileUtil.petIndexToPos[fightType] ?? -1];
  if (slot) return { x: side * slot.x, y: slot.y };
  const [x, y] = fightType === 1 ? [-40, 40] : [50, 90];
  return { x: owner.mX + side * x, y: owner.mY + y };
}

function cellNear(owner: LiveThingVO): MapPoint {
  // Gives -2, -1, 0 or 1, so a hero may share its owner's cell.
  const offset = () => Math.floor(4 * Math.random() - 2);
  return owner.getNextCorner() ?? { x: owner.mX + offset(), y: owner.mY + offset() };
}

function adopt(scene: GameScene, hero: BattlePet, record: LiveThingVO): void {
  hero.isMyPlayer = hero.canControl = true;
  hero.liveType = 0;
  scene.role?.addOwner(hero);
  record.status = GameData.battlePetAction;
  const { battlePetDic } = scene.sceneVo;
  // A hero that comes again with a new actor is not announced twice while its record is listed
  // here.
  if (battlePetDic.get(record.UUID)) return;
  battlePetDic.set(record.UUID, record);
  DispatchManager.dispatchEventN(ModuleCommand.MYPET_ADD, hero);
}

function makeActor(scene: GameScene, record: LiveThingVO): BattlePet {
  const hero = scene.sceneBG.elementLayer.addChild(ObjectPool.getObject(BattlePet));
  hero.init(record, scene.zoom || 1);
  hero.owner = record.owner;
  hero.setBG(scene.sceneBG);
  hero.needCalHeight = true;
  hero.canBeHited = hero.showHP = hero.alwaysShowName = false;
  hero.liveType = 1;
  // Has to follow the setting of liveType to 1, since adopt turns it to 0 for own heroes.
  if (record.owner === GameData.roleUUID) adopt(scene, hero, record);
  hero.initThingVOSkillVO();
  hero.onStand();
  return hero;
}

/** Puts a hero beside its owner, if that one is on the scene. */
export function addHero(entry: HeroEntry, scene: GameScene): void {
  const owner = scene.sceneVo.playerDic.get(entry.userId);
  // Without an owner recordOf is not called, so no stray record enters playerDic.
  const record = owner && recordOf(scene, entry);
  if (!owner || !record) return;
  const { x, y } = scene.isFight ? placeInFight(owner, entry.fightType) : cellNear(owner);
  record.setPos(x, y, owner.dir);
  record.pos = owner.pos;
  record.speed = owner.speed + EXTRA_SPEED;
  const { UUID, name } = record;
  debugLine('召唤物', () => `添加${name} ${UUID} ${x} ${y} PetUserID:${entry.userId} MyUserID:${GameData.roleUUID}`);

  const hero = findThing(scene, UUID, BattlePet) ?? makeActor(scene, record);
  place(scene, hero, record);
  if (!scene.isFight) {
    hero.stepOneTime = record.countSpeed;
    hero.index = GameData.battlePetIds.indexOf(UUID);
  }
  hero.toturn(record.dir, false);
  hero.setEquipId(BodyAnimator.CLOTH, record.clothId);
  hero.refreshHeadTop();
  enlist(scene, hero);
}
