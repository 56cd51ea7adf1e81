import type { Part, ZdfsRoleVO } from '#proto';
import { bagOf, pieceOf } from './Bag';
import { Chance } from './Chance';
import type { ItemRow } from './itemRows';
import type { Person } from './Person';
import type { Player } from './Player';
import { entranceOf, merged } from './standing';

/** What a body wears and has with it, as the pages that show a body list it. */
export type Outfit = Omit<Part<ZdfsRoleVO>, 'uniqueId' | 'power' | 'stage' | 'attr' | 'type'>;

const ROLE_EQUIP = 1;
/** Who is below it has nothing yet. */
const FIRST_LEVEL = 11;
const WORN_ARTS = 4;
const WORN_TREASURES = 3;

/** A piece for each slot, of a quality that suits the level or of the one below. */
export function madeUpPieces({ server }: Player, { job, level }: Readonly<Person>, chance: Chance): ItemRow[] {
  const best = 1 + Math.floor(level / 10);
  const qualities = new Map<number | undefined, number>();
  return server.rows<ItemRow>('equip').filter(({ type, subType, occupation, quality }) => {
    if (!qualities.has(subType)) qualities.set(subType, best - chance.between(0, 1));
    return type === ROLE_EQUIP && (!occupation || occupation === job) && quality === qualities.get(subType);
  });
}

/** Hero, mount, treasures and arts from the tables, always the same for one seed. */
export function madeUpCompany(player: Player, { level }: Readonly<Person>, seed: string): Outfit {
  const chance = new Chance(seed);
  const some = <Row extends object>(table: string, count: number) => chance.some(player.server.rows<Row>(table), count);
  const grown = () => chance.between(1, Math.ceil(level / 10));
  return {
    logo: { horseId: chance.pick(player.server.rows<{ res: number }>('mountSkin')).res },
    horse: { stage: chance.between(1, 3), level: chance.between(1, 3) },
    horseTid: some<{ id: number }>('mountBasic', 1)[0]?.id,
    petVO: { id: seed, tid: some<{ uId: number }>('pet', 1)[0]?.uId, level },
    fabao: some<{ id: number }>('fabao', WORN_TREASURES).map(({ id }) => ({ id, level: grown() })),
    arcanes: some<{ id: number }>('mifa', WORN_ARTS).map(({ id }) => ({ id, level: grown(), wear: 1 })),
    lingZhenLv: grown(),
  };
}

function ownOutfit(player: Player): Outfit {
  const { userVO, fightPet: petVO, horse, horseTid, lingZhenLv } = entranceOf(player);
  const own: Outfit = { logo: userVO?.logo, equipList: bagOf(player).wornPieces, petVO, horse, horseTid, lingZhenLv };
  return merged([own, ...player.server.features.map(feature => feature.outfit?.(player) ?? {})]);
}

/** That of the role's active body, or of one of the people. */
export function outfitOf(player: Player, person: Readonly<Person>): Outfit {
  const { userId, logo, level } = person;
  if (person === player.role) return ownOutfit(player);
  if (level < FIRST_LEVEL) return { logo };
  const pieces = madeUpPieces(player, person, new Chance(userId));
  const equipList = pieces.map((row, index) => pieceOf(row, Number(userId) * 100 + index));
  return merged([madeUpCompany(player, person, userId), { logo, equipList }]);
}
