import { GameData } from '#data/GameData';
import type { PetInfoVO } from '#proto';
import type { HeroEntry } from '#world/scene/entries';

/** The ids of a squad in the order in which they strike: the leader, then the helpers by their slots. */
export function formationOf(squad: PetInfoVO | undefined): string[] {
  if (!squad) return [];
  const ids = [`${squad.id}`];
  for (const { grid, helpPetId } of squad.help) ids[grid || ids.length] = `${helpPetId}`;
  return ids.filter(Boolean);
}

/** The heroes of the own squad. */
export function heroesOf({ id, tid, help }: PetInfoVO): HeroEntry[] {
  return [{ helpPetId: id, helpPetTid: tid }, ...help].map(({ helpPetId, helpPetTid }) => ({
    id: `${helpPetId}`,
    userId: GameData.roleVO.UUID,
    templateId: helpPetTid,
  }));
}
