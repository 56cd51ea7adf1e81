import { GameData } from './GameData';
import { LeadRoleVO } from './roles/LeadRoleVO';
import { LiveThingType } from './roles/LiveThingType';
import { SceneVO } from './scene/SceneVO';

/** Makes the records of the player and the scenes: before the game starts, and between tests. */
export function startGameData(): void {
  GameData.reset();
  GameData.roleVO = new LeadRoleVO();
  GameData.mainSceneVO = new SceneVO();
  GameData.fightSceneVO = new SceneVO();
  LiveThingType.init2();
}
