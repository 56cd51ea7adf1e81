import { entriesOf } from '#core/resources/rows';
import { bagOf } from '#local/Bag';
import { MINUTE } from '#local/Clock';
import { listOf } from '#local/goods';
import { attributesOf } from '#local/itemRows';
import type { Player } from '#local/Player';
import { type Attributes, amountsOf, sumOf } from '#local/power';
import type { Part, TaoistCoupleVO } from '#proto';
import { BY_ITEMS, BY_TRAVELS, challenges, companions, levels, TOP_LEVEL, travelBrawn } from './rows';

export const STAMINA_EVERY = 30 * MINUTE;
export const TRAVELLED = 'daoLv.travelled';
/** The levels of favour that a grown role has, by companion. */
const GROWN: Readonly<Record<number, number>> = { 1: 4, 5: 2 };

/** How the role stands with a companion. She is locked at level 0. */
export interface Bond {
  readonly row: (typeof companions)[number];
  level: number;
  points: number;
  /** How many of her challenges are won. */
  won: number;
}

export const bondsOf = ({ store, role }: Player) =>
  store.part('companions', () =>
    companions.map((row): Bond => ({ row, level: (role.isGrown && GROWN[row.id]) || 0, points: 0, won: 0 })),
  );

export const bondOf = (player: Player, id: number): Bond =>
  bondsOf(player).find(({ row }) => row.id === id) ?? player.refuse('道侣不存在');

export function addFavour(bond: Bond, points: number): void {
  bond.points += points;
  while (bond.level < TOP_LEVEL && bond.points >= levels[bond.level - 1]!.goodOpinion) {
    bond.points -= levels[bond.level++ - 1]!.goodOpinion;
  }
  if (bond.level === TOP_LEVEL) bond.points = levels.at(-1)!.goodOpinion;
}

export const priceOf = ({ row }: Bond) => (row.unlockType === BY_ITEMS ? listOf(`${row.unlockFactor}`) : []);

export function progressOf(player: Player, bond: Bond): { needVal: number; needMax: number } {
  const [price] = priceOf(bond);
  if (price) return { needVal: bagOf(player).balanceOf(price.templateId), needMax: price.count };
  const needVal = bond.row.unlockType === BY_TRAVELS ? player.deeds.total(TRAVELLED) : player.role.level;
  return { needVal, needMax: Number(bond.row.unlockFactor) };
}

export function canUnlock(player: Player, bond: Bond): boolean {
  const { needVal, needMax } = progressOf(player, bond);
  return !bond.level && needVal >= needMax;
}

/** Past her last challenge it is the id of none. */
export const stepIdOf = ({ row, won }: Bond) => challenges.find(({ friendId }) => friendId === row.id)!.id + won;

/** Her next challenge, if the role may fight it. */
export function openStepOf(player: Player, bond: Bond) {
  const step = challenges.find(({ id }) => id === stepIdOf(bond));
  return step && bond.level >= step.goodOpinionLv && player.role.level >= step.playerLv ? step : undefined;
}

function talentBonusOf({ row, level }: Bond): number {
  const shares = levels.slice(0, level).flatMap(({ talentAttribute }) => entriesOf(talentAttribute));
  return shares.reduce((sum, [id, , value]) => (Number(id) === row.id ? sum + Number(value) : sum), 0);
}

export const bonusOf = (player: Player): Attributes =>
  sumOf(
    bondsOf(player).flatMap(bond => [
      ...levels.slice(0, bond.level).map(({ attribute }) => amountsOf(attributesOf(attribute))),
      talentBonusOf(bond) ? { [bond.row.key]: talentBonusOf(bond) } : {},
    ]),
  );

export function recordOf(player: Player, bond: Bond): Part<TaoistCoupleVO> {
  const { row, level, points } = bond;
  const bonus = talentBonusOf(bond);
  return {
    ...progressOf(player, bond),
    id: row.id,
    favorability: level,
    favorabilityExp: points,
    unlock: Number(level > 0),
    canFight: !!openStepOf(player, bond),
    attrs: bonus ? { key: row.key, value: `${bonus}` } : undefined,
  };
}

/** The stamina as it has grown by now, and since when the next point grows. */
export function staminaOf({ store, clock }: Player): { points: number; since: number } {
  const stamina = store.part('travelStamina', () => ({ points: 17, since: clock.now }));
  const grown = Math.floor((clock.now - stamina.since) / STAMINA_EVERY);
  stamina.points = Math.max(stamina.points, Math.min(stamina.points + grown, travelBrawn.brawnMax));
  stamina.since = stamina.points < travelBrawn.brawnMax ? stamina.since + grown * STAMINA_EVERY : clock.now;
  return stamina;
}
