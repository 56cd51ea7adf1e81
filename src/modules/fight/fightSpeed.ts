import { GameData } from '#data/GameData';
import { SettingManager } from '#data/SettingManager';
import { SceneConst } from '#tables/SceneConst';
import { LayerManager } from '#ui/layers/LayerManager';
import { Figure } from '#world/actors/Figure';

/** Lets the fight scene and all who stand on it play at the speed that holds now. */
export function applyFightSpeed(): void {
  const speed = (GameData.fightSceneVO.beiSpeed = SettingManager.fightSpeed * SceneConst.fightBaseSpeed);
  for (const thing of LayerManager.fightScene?.sceneBG.allMapThing.values() ?? []) {
    if (thing instanceof Figure) thing.animal.playSpeed = speed;
  }
}
