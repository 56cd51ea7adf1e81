import { GameData } from '#data/GameData';
import { LayerManager } from '#ui/layers/LayerManager';
import { Avatar } from '#world/actors/Avatar';
import { Monster } from '#world/actors/Monster';
import { findThing } from '#world/scene/sceneThings';

export const mainMap = () => LayerManager.scene?.sceneBG;

export const actorOf = (key: string) => findThing(LayerManager.scene, key, Avatar);

/** From back to front. */
export const allActors = () => mainMap()?.elementLayer.allLiveThing.filter(thing => thing instanceof Avatar) ?? [];

export const monsters = () => allActors().filter(actor => actor instanceof Monster);

/** The own heroes. */
export const heroes = () => GameData.mainSceneVO.battlePetDic.keys.flatMap(key => actorOf(`${key}`) ?? []);
