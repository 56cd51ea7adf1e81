/*
 * Keeps the state of a player's guild war and works out from it the matches left and the two
 * rankings. The state lives in the player's store under one key, and callers change the object
 * that warOf returns in place. The role's points are real, while the scores of other people are
 * made up, and isEmpty blanks those out.
 */
import { MINUTE } from '#local/Clock';
import type { Person } from '#local/Person';
import type { Player } from '#local/Player';
import { madeUpScore, people, ranking } from '#local/people';
import { Phase } from '#modules/legionFight/warRules';
import type { LegionFightInfoVO, Part } from '#proto';
import type { Guild } from '../legion/Guild';
import { guildsOf, ownGuild } from '../legion/guilds';

export const MOST_MATCHES = 5;
export const MATCH_MS = 30 * MINUTE;

export interface Attack {
  readonly guild: Guild;
  readonly opponents: readonly Readonly<Person>[];
  readonly beaten: Set<string>;
  bonus: number;
  energy: number;
  /** The share of the role's life that is left. */
  life: number;
  points: number;
}

interface War {
  phase: number;
  points: number;
  victories: number;
  sorties: number;
  /** The merit of this war. */
  earned: number;
  /** Attacks from the records. */
  answered: number;
  /** When all matches are back. */
  fullAt: number;
  attack?: Attack;
  /** The role's own attacks that have made the bulletin. */
  readonly feats: Part<LegionFightInfoVO>[];
  /** The sides whose rank reward is claimed. */
  readonly claimed: Set<number>;
  /** Nobody has scored yet. */
  isEmpty: boolean;
}

/**
 * The function gives the starting values: a grown role begins with 60 points, 2 sorties and 120
 * merit, another with none. No attack is set at the start.
 */
export function warOf({ store, role, clock }: Player): War {
  return store.part<War>('guildWar', () => ({
    phase: Phase.ATTACK,
    points: role.isGrown ? 60 : 0,
    victories: 0,
    sorties: role.isGrown ? 2 : 0,
    earned: role.isGrown ? 120 : 0,
    answered: 0,
    fullAt: clock.now + 1.5 * MATCH_MS,
    feats: [],
    claimed: new Set(),
    isEmpty: false,
  }));
}

/**
 * Matches come back by the clock, without a counter: every started interval before fullAt is one
 * match missing. A new war has 1.5 intervals to go, rounded up to 2, so 3 of 5 are there. A fullAt
 * in the past counts as 0 missing.
 */
export const matchesOf = (player: Player) =>
  MOST_MATCHES - Math.max(Math.ceil((warOf(player).fullAt - player.clock.now) / MATCH_MS), 0);

export const serverNameOf = ({ serverId }: Pick<Person, 'serverId'>) => `${serverId}服`;
export const serverOfGuild = ({ leader }: Guild) => serverNameOf(leader?.person ?? { serverId: 1 });
export const rivalsOf = (player: Player) => guildsOf(player).all.filter(guild => guild !== ownGuild(player));

const scoreOf = (person: Readonly<Person>) => madeUpScore(person, 'guildWar', 320);

/** Those who have scored, and the role's place among them: 0 without points. */
export function playerRanking(player: Player) {
  const { points, isEmpty } = warOf(player);
  const { rows, own } = ranking(player, scoreOf, {
    own: points,
    among: isEmpty ? [] : people.filter(({ guild }) => guild),
  });
  // Without points the first operand, 0, is the rank, whatever place the ranking gave.
  return { rows: rows.filter(({ score }) => score > 0), rank: points && own.rank, score: points };
}

export function guildRanking(player: Player) {
  const { points, isEmpty } = warOf(player);
  // The role is recognised by identity, so its real points take the place of a made-up score in
  // its guild's sum.
  const pointsOf = (person: Readonly<Person>) => (person === player.role ? points : isEmpty ? 0 : scoreOf(person));
  const rows = guildsOf(player)
    .all.map(guild => ({ guild, score: guild.members.reduce((sum, { person }) => sum + pointsOf(person), 0) }))
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score)
    .map((row, index) => ({ ...row, rank: index + 1 }));
  // A guild whose sum is 0 was filtered out above, and a player may have no guild; both end as
  // rank 0 with score 0.
  const { rank = 0, score = 0 } = rows.find(({ guild }) => guild === ownGuild(player)) ?? {};
  return { rows, rank, score };
}
