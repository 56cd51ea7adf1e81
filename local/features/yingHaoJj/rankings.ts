/*
 * Builds the personal and the guild ranking of the event around one given number, the player's own
 * score. The points of everyone else come from madeUpScore with the same arguments in both, so a
 * person counts alike in either ranking. The place found there can then be turned into goods with
 * rewardOfRank.
 */
import type { Player } from '#local/Player';
import { madeUpScore, ranking } from '#local/people';
import type { Member } from '../legion/Guild';
import { guildsOf } from '../legion/guilds';
import { RANK_REWARDS } from './eventRows';

const BEST = 6000;
const SHOWN = 20;

const serverNameOf = (serverId: number) => `${serverId}服`;

function guildRows(player: Player, score: number) {
  const scoreOf = ({ person }: Member) => (person === player.role ? score : madeUpScore(person, 'assemble', BEST));
  const rows = guildsOf(player).all.map(({ id: corpsId, name: corpsName, level, flag, members }) => ({
    ...{ corpsId, corpsName, level, flag },
    score: members.reduce((sum, member) => sum + scoreOf(member), 0),
  }));
  // Guilds with equal totals keep their order from guildsOf and still get different places, since
  // the sort is stable.
  return rows.sort((a, b) => b.score - a.score).map((row, index) => ({ ...row, ranking: index + 1 }));
}

/** Both rankings, with the role and its guild at their points. */
export function rankingsOf(player: Player, score: number) {
  const { rows, own } = ranking(player, person => madeUpScore(person, 'assemble', BEST), { own: score });
  const list = rows.slice(0, SHOWN).map(({ rank, person, score }) => {
    const { userId, nickName: name, logo, head, stageVO: stage, serverId } = person;
    return { ranking: rank, userId, name, logo, head, stage, score: `${score}`, serverName: serverNameOf(serverId) };
  });
  const allGuilds = guildRows(player, score);
  const ownGuild = allGuilds.find(({ corpsId }) => corpsId === player.role.guild?.corpsId);
  return {
    uvo: { list, myRanking: score && own.rank, myScore: score },
    gvo: {
      list: allGuilds.map(({ ranking, corpsName: name, flag, score }) => ({
        ranking,
        name,
        flag,
        score: `${score}`,
        serverName: serverNameOf(1),
      })),
      myRanking: ownGuild?.ranking ?? 0,
      myScore: `${ownGuild?.score ?? 0}`,
    },
  };
}

/**
 * The last number of a row's ranking is its lowest place, so a row '4,10' takes rank 7. The first
 * match wins, which needs RANK_REWARDS in ascending order. Rank 0 means unranked and gives
 * undefined, as does a place below the last row.
 */
export const rewardOfRank = (rank: number) =>
  rank ? RANK_REWARDS.find(({ ranking }) => rank <= Number(ranking.split(',').at(-1)))?.goods : undefined;
