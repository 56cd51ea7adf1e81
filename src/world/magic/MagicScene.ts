import { GameData } from '#data/GameData';
import type { SceneVO } from '#data/scene/SceneVO';
import { DisplayNode } from '#engine';
import { Player } from '#world/actors/Player';
import type { SceneMap } from '#world/map/SceneMap';

/** What a play needs of the scene on which it runs. */
export interface MagicScene {
  readonly name: string;
  readonly sceneVo: SceneVO;
  readonly sceneBG: SceneMap;
  readonly resScale: number;
}

/** The scene on which an actor stands. */
export function sceneOf(actor: Player): MagicScene | undefined {
  const holder = actor.bg instanceof DisplayNode ? actor.bg.parent : undefined;
  return holder && 'sceneBG' in holder ? (holder as unknown as MagicScene) : undefined;
}

export function actorOn(scene: MagicScene, id: string | undefined): Player | undefined {
  const thing = id ? scene.sceneBG.elementLayer.playerDic(id) : undefined;
  return thing instanceof Player && thing.liveVO ? thing : undefined;
}

/** The player's role, or its double in a fight. */
export const isOwnRole = (actor: Player | undefined) => !!actor && actor.mParam === GameData.roleUUID;

/** The role, or one that belongs to it. */
export const isOwn = (actor: Player | undefined) =>
  isOwnRole(actor) || (!!actor && actor.liveVO?.owner === GameData.roleUUID);

/** This client plays its skills, and asks for their further hits. */
export const isControlled = (actor: Player | undefined) => !!actor && GameData.ctrlAvatars.has(actor.mParam);
