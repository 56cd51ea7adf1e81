import { GameData } from '#data/GameData';
import { SettingManager } from '#data/SettingManager';
import { SceneConst } from '#tables/SceneConst';
import { heroes } from './mainScene';

/** Heroes are a little faster than the role, so that they keep up. */
const HERO_LEAD = 5;

/** Lets the role, its heroes and their skills run at the pace that the settings ask for. */
export function setPace(): void {
  const { baseSpeed, monthCardDigSpeed, priceSpeed } = SceneConst;
  const { leadRole, roleVO, mainSceneVO } = GameData;
  const pace = baseSpeed * (SettingManager.autoDig && SettingManager.digQuick ? monthCardDigSpeed : 1);
  if (!leadRole || roleVO.speed === pace * priceSpeed) return;
  mainSceneVO.beiSpeed = leadRole.animal.playSpeed = pace;
  roleVO.speed = pace * priceSpeed;
  for (const hero of heroes()) {
    if (!hero.liveVO) continue;
    hero.liveVO.speed = roleVO.speed + HERO_LEAD;
    hero.animal.playSpeed = pace;
    hero.stepOneTime = hero.liveVO.countSpeed;
  }
}
