/*
 * Ranks the players of a realm group by score, power or heat, and pays the rewards that belong to
 * a score or a place. `standingsOf` makes each ranking, also for the main page, and `rewardOf`
 * uses it to find the place and its reward row. Showing a reward and claiming it both go through
 * `rewardOf`, so they agree on what is due. The claimed types are stored per player and block a
 * second payment.
 */
import type { Answers } from '#local/Feature';
import type { Person } from '#local/Person';
import type { Player } from '#local/Player';
import { ranking } from '#local/people';
import { logOf, sidesOf } from '../contest/rivals';
import { heatOf } from './guessing';
import { FIELDS, GROUPS, lunDaoRankingRew } from './rows';
import { championVO, EDITION, groupById, groupOf, Phase, rankVO, scores, tournamentOf } from './tournament';

const BRACKET = 2;
const HEAT = 4;
const BY_SCORE = 1;

/**
 * Holds the reward types already paid, so each type pays once.
 */
const claimedOf = (player: Player) => player.store.part('tournamentRewards', () => new Set<number>());

/** The role counts only in its own group. */
export function standingsOf(player: Player, type = 1, group = 0) {
  const { ids, isOwn, members } = groupById(player, group);
  const scoreOf = (person: Readonly<Person>) => {
    if (type === HEAT) return heatOf(player, person);
    // Bracket places follow power, in line with the bracket itself, where the stronger wins.
    return type === BRACKET ? person.power : scores.scoreOf(player, person);
  };
  // In a foreign group the role enters with -1 so that it lands in the last row, which the next
  // line cuts off.
  const { rows, own } = ranking(player, scoreOf, { among: members, own: isOwn ? scoreOf(player.role) : -1 });
  return { ids, rows: isOwn ? rows : rows.slice(0, -1), own: isOwn ? own : undefined };
}

/** The role's score or place, and the reward that it has reached with it. Places pay at the celebration. */
function rewardOf(player: Player, type: number) {
  // `own` is present here because `standingsOf` falls back to the role's own group.
  const value = type === BY_SCORE ? scores.scoreOf(player) : standingsOf(player, BRACKET).own!.rank;
  const row = lunDaoRankingRew.find(({ rankingType, grade, rankingParm }) => {
    // Both ends belong to the band: '300,599' covers 300 as well as 599. A place beyond 512
    // matches no row and brings no reward.
    const [from = 0, to = 0] = rankingParm.split(',').map(Number);
    return rankingType === type && grade === groupOf(player.role).stages.join() && from <= value && value <= to;
  });
  const isDue = type === BY_SCORE || tournamentOf(player).phase === Phase.CELEBRATION;
  return { value, goods: isDue && !claimedOf(player).has(type) ? row?.rankingRew : undefined };
}

/** Rankings, their rewards, the log and the champions of the past. */
export const standingAnswers: Answers = {
  LunDaoRank_S(player, { type, group }) {
    const { ids, rows, own } = standingsOf(player, type, group);
    const list = rows.map(row => rankVO(player, row));
    player.send('LunDaoRank_C', { ...ids, type, list, rank: own?.rank, score: own?.score, num: FIELDS[0] });
  },
  LunDaoScoreGift_S(player, { type }) {
    const { value, goods } = rewardOf(player, type);
    // 2 is claimed, 1 can be claimed, 0 is not reached or not yet due. The claim is checked first,
    // because a claimed type no longer has goods.
    const state = claimedOf(player).has(type) ? 2 : Number(!!goods);
    player.send('LunDaoScoreGift_C', { ...groupById(player, 0).ids, type, state, rank: value });
  },
  LunDaoScoreGiftGet_S(player, { type }) {
    const goods = rewardOf(player, type).goods ?? player.refuse('没有可以领取的奖励');
    // Marked before the goods are granted, so `rewardOf` offers nothing for this type from here
    // on.
    claimedOf(player).add(type);
    player.send('LunDaoScoreGiftGet_C', { type, reward: player.grant(goods) });
  },
  LunDaoInfo_S(player) {
    const sideOf = (person: Readonly<Person>, isWin: boolean, changePoint: number) => {
      const { userId, nickName: name, head } = person;
      return { userId, name, head, changePoint, isWin: Number(isWin), point: scores.scoreOf(player, person) };
    };
    player.send('LunDaoInfo_C', { list: logOf(player, 'tournament').map(past => sidesOf(player, past, sideOf)) });
  },
  LunDaoPrevious_S(player) {
    // With `EDITION` 4 this gives sessions 1 to 3. Each takes another member per group, so a group
    // needs at least three people.
    const list = Array.from({ length: EDITION - 1 }, (_, index) => ({
      session: index + 1,
      users: GROUPS.map(({ stages }) => championVO(player, groupById(player, stages[0]!).members[index]!)),
    }));
    player.send('LunDaoPrevious_C', { list });
  },
};
