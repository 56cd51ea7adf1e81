/*
 * Dresses the given figure from GameData with clothes, mount and fighting hero, then starts its
 * animation.
 */
import { GameData } from '#data/GameData';
import { PetDataManager } from '#data/roles/PetDataManager';
import type { RoleDisplay } from '#ui/bodies/RoleDisplay';

/** The player's role with its mount and its hero. */
export function showOwnFigure(figure: RoleDisplay): void {
  const { roleVO, battlePet } = GameData;
  figure.updateLogo({ clothesId: roleVO.clothId, horseId: roleVO.horseId });
  // Without a battlePet no mode is looked up, and the empty value itself is assigned.
  figure.petMode = battlePet && PetDataManager.getInstance().getPetMode(battlePet.tid);
  figure.startPlay();
}
