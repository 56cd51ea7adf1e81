import { ObjectPool, type PooledClass } from '#core/objects/ObjectPool';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { LiveThingVO } from '#data/roles/LiveThingVO';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import type { Avatar } from '../actors/Avatar';
import { Role } from '../actors/Role';
import { Walker } from '../actors/Walker';
import type { LiveThing } from '../things/LiveThing';
import type { GameScene } from './GameScene';

/** The thing of some class that a scene has under a key. */
export function findThing<Thing extends LiveThing>(
  scene: GameScene | undefined,
  key: string,
  kind: abstract new () => Thing,
): Thing | undefined {
  const thing = scene?.sceneBG.elementLayer.playerDic(key);
  return thing instanceof kind ? thing : undefined;
}

/** Enters a new record into a scene. */
export function addRecord(scene: GameScene, id: string, mType: string): LiveThingVO;
export function addRecord<Record extends LiveThingVO>(
  scene: GameScene,
  id: string,
  mType: string,
  kind: PooledClass<Record>,
): Record;
export function addRecord(scene: GameScene, id: string, mType: string, kind: PooledClass<LiveThingVO> = LiveThingVO) {
  const record = ObjectPool.getObject(kind);
  record.setUUID(id, mType);
  scene.sceneVo.playerDic.set(record.UUID, record);
  return record;
}

/** Puts a thing where its record says: on a cell, or in a fight so many pixels from the middle of the upper edge. */
export function place(scene: GameScene, thing: LiveThing, { mX, mY }: LiveThingVO): void {
  // On its way it would go on to its old goal.
  if (thing instanceof Walker) thing.moveStop();
  if (scene.isFight) thing.setPos(-1, -1, mX, mY);
  else thing.setPos(mX, mY);
}

/** Lets the map move an actor, and this client play it. Doubles in fights leave those of the main scene their entries. */
export function enlist(scene: GameScene, actor: Avatar): void {
  if (!GameData.ctrlAvatars.get(actor.mParam)?.onMainMap) GameData.ctrlAvatars.set(actor.mParam, actor);
  scene.sceneBG.checkAddToFieldAndMap(actor);
}

/** This client plays an actor no longer. */
export function release(actor: LiveThing): void {
  if (GameData.ctrlAvatars.get(actor.mParam) === actor) GameData.ctrlAvatars.delete(actor.mParam);
}

function sceneHolding(key: string): GameScene | undefined {
  return GameData.fightSceneVO.playerDic.has(key) ? LayerManager.fightScene : LayerManager.scene;
}

/** Ends the thing under a key, with its record and its buffs. The own role is never ended. */
export function disposeThing(key: string, scene = sceneHolding(key)): void {
  if (key === GameData.roleUUID) return;
  DispatchManager.dispatchEventN(ModuleCommand.REMOVE_ALL_BUFF, key);
  if (!scene) return;
  const { elementLayer, floorLayer, allMapThing } = scene.sceneBG;
  const thing = elementLayer.playerDic(key) ?? floorLayer.playerDic(key) ?? allMapThing.get(key);
  if (thing) {
    findThing(scene, thing.owner, Role)?.removeOwner(key);
    thing.dispose();
  }
  scene.sceneVo.playerDic.delete(key);
}
