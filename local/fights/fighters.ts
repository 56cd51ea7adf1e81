import { scaled, sumOf, WHOLE } from '#local/power';
import type { AttributeVO, FabaoFightVO, MonsterVO, Part, PetVO, UserVO } from '#proto';
import { Chance } from '../Chance';
import { attributesOf } from '../itemRows';
import type { Person } from '../Person';
import type { Player } from '../Player';
import { type Attributes, amountsOf, attributesWorth, RESISTANCES } from '../power';
import { merged } from '../standing';
import { attributeTotals } from '../strength';

/** What features let somebody bring to a fight. */
export interface Gear {
  /** Fields of his record, such as his merit. */
  readonly user?: Part<UserVO>;
  /** His heroes. The one of `fightType` 0 strikes. */
  readonly plist?: readonly (Part<PetVO> & Pick<PetVO, 'templateId'>)[];
  readonly fabao?: readonly FabaoFightVO[];
  readonly anqi?: readonly number[];
  /** The skills of his secret arts. */
  readonly arts?: readonly number[];
}

/** Somebody who can fight. To change him, spread him: `{ ...monsterFighter(player, 2001), hp: left }`. */
export interface Fighter extends Gear {
  /** No other in the fight has it. */
  readonly id: string;
  readonly attributes: Attributes;
  /** What he begins with. Default: all of `hpMax`. */
  readonly hp?: number;
  readonly skills: readonly number[];
  readonly heroSkill?: number;
  /** Without it he is a player. */
  readonly monster?: Part<MonsterVO>;
}

interface MonsterRow {
  readonly id: number;
  readonly level: number;
  readonly attribute?: string;
  readonly skillId2?: string;
}

const MOST_RATE = 1500;

/** Who is made up has some of each rate, always the same. */
function madeUpAttributes(power: number, seed: number | string): Attributes {
  const chance = new Chance(seed);
  const rates = Object.keys(RESISTANCES).map(key => [key, chance.between(0, MOST_RATE)]);
  return { ...attributesWorth(power), ...Object.fromEntries(rates) };
}

/** The role as it stands now, or one of the people. */
export function personFighter(player: Player, person: Readonly<Person> = player.role): Fighter {
  const { server, role } = player;
  const { userId: id, userVO, job, power } = person;
  const gear = merged<Gear>([{ user: userVO }, ...server.features.map(one => one.fightGear?.(player, person) ?? {})]);
  const hero = gear.plist?.find(({ fightType }) => !fightType);
  const heroRow = server.rows<{ uId: number; skillId: number }>('pet').find(({ uId }) => uId === hero?.templateId);
  return {
    ...gear,
    id,
    attributes: person === role ? attributeTotals(player) : madeUpAttributes(power, id),
    skills: [...[11, 12, 13].map(skill => 1000 * job + skill), ...(gear.arts ?? [])],
    heroSkill: heroRow?.skillId,
  };
}

/** A monster with some power, or else with the attributes of its row. */
export function monsterFighter(player: Player, templateId: number, power?: number): Fighter {
  const row = player.server.rows<MonsterRow>('monster').find(({ id }) => id === templateId);
  if (!row) throw new Error(`The table "monster" has no row ${templateId}`);
  const made = player.store.part('monsters made', () => ({ count: 0 }));
  return {
    id: `monster${++made.count}`,
    attributes: power ? madeUpAttributes(power, templateId) : amountsOf(attributesOf(row.attribute)),
    skills: `${row.skillId2 ?? 0}`.split(',').map(Number),
    monster: { templateId, level: row.level },
  };
}

/** A fighter with what a mode adds for its own fights. */
export function withBonuses(fighter: Fighter, bonuses: readonly AttributeVO[]): Fighter {
  const added = amountsOf(bonuses);
  const attributes = scaled(sumOf([fighter.attributes, added]), key => 1 + (added[`${key}Per`] ?? 0) / WHOLE);
  return { ...fighter, attributes };
}
