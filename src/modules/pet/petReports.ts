import { GameData } from '#data/GameData';
import { PetDataManager } from '#data/roles/PetDataManager';
import type { PetInfoVO } from '#proto';
import { ReportManager } from '../report/ReportManager';

function figuresOf(hero: PetInfoVO | undefined, place: number) {
  const template = hero && PetDataManager.getInstance().getPetMode(hero.tid);
  return {
    [`xiake_level${place}`]: template ? hero.level : 0,
    [`xiake_color${place}`]: template?.quality ?? 0,
    [`xiake_star${place}`]: template ? hero.star : 0,
  };
}

/** How far the three heroes of the squad have come. */
export function reportLevels(): void {
  const { topProvider } = PetDataManager.getInstance();
  const squad = [GameData.battlePet, ...[1, 2].map(slot => topProvider.find(({ mindex }) => mindex === slot))];
  ReportManager.event('xiake_levelup', Object.assign({}, ...squad.map((hero, slot) => figuresOf(hero, slot + 1))));
}

export function reportBattleHero(): void {
  if (!GameData.battlePet) return;
  const { tid, level, star } = GameData.battlePet;
  ReportManager.event('xiake_sned_into_battle', { xiake_id: tid, xiake_level: level, xiake_star: star });
}

export function reportRecruit(petId: number, cost: number): void {
  ReportManager.event('recruit_xiake', { recruit_xiake_cost: cost, recruit_xiake_id: petId });
}
