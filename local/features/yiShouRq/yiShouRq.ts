/*
 * Lets the player fight a daily invader a limited number of times, pays chests for each fight's
 * damage and ranks players by the day's sum. Settling a fight updates the day's record first and
 * then stores the resulting rank apart from it. When a new day begins, newDay reads that stored
 * rank, mails the matching prize and clears it. The ranking sets the player's own damage among
 * made-up scores.
 */
import { burst, shine } from '#local/art/effects';
import { GOLD } from '#local/art/palette';
import type { Feature } from '#local/Feature';
import { type Fighter, monsterFighter } from '#local/fights/fighters';
import { stacksOf } from '#local/itemRows';
import type { Player } from '#local/Player';
import { madeUpScore, ranking } from '#local/people';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { sendMail } from '../mail/mail';
import { powerAt } from '../monsters/variantOf';
import { HALL, rankingLine } from '../tiaoZhan/modes';

const FUNCTION = FunctionConst.FUNCTION_YSRQ;
/**
 * Used both as the row of the yiShouRuQin table and by the code: condition is the number of rounds
 * in a fight, challengeNumber the fights a day.
 */
const RULES = { condition: 10, challengeNumber: 3 };
/** The four evils take turns, a day each. */
const FIRST_INVADER = 3001;
const INVADERS = 4;
const BEST_DAMAGE = 900_000;
const PACKS = ['240002,2000', '230102,5', '230103,1', '230203,5', '230205,2'];

/**
 * The harm limits must rise from row to row, since settling takes the first one above the damage.
 */
const ysrqRewardNumber = Array.from({ length: 16 }, (_, place) => ({
  rewardNumber: place + 1,
  harm: 100 * powerAt(10, 1.7, place),
}));

/**
 * A ranking is one place or a first and last place. Prizes shrink by row: places 4 to 10 get
 * 240004,150, 230103,6 and 230102,60. The steps allow six rows at most, as a seventh would come to
 * zero of each item.
 */
const ysRankingList = ['1', '2', '3', '4,10', '11,30', '31,100'].map((ranking, place) => ({
  ranking,
  prop: `240004,${300 - 50 * place}|230103,${12 - 2 * place}|230102,${120 - 20 * place}`,
}));

/**
 * Fights left and damage belong to the day. The rank below is kept in the lasting store instead,
 * because it is needed after the day has changed.
 */
const invasionOf = (player: Player) =>
  player.today.part('invasion', () => ({ left: RULES.challengeNumber, damage: 0 }));
/** The place that the role will be paid for at midnight. */
const claimOf = (player: Player) => player.store.part('invasionRank', () => ({ rank: 0 }));
/**
 * The remainder runs from 0 to 3, so day 5 brings invader 3002 and day 8 is back at 3001.
 */
const invaderOf = ({ clock }: Player) => FIRST_INVADER + (clock.day % INVADERS);

const damageRanking = (player: Player) =>
  ranking(player, person => madeUpScore(person, 'invasion', BEST_DAMAGE), { own: invasionOf(player).damage });

function tellState(player: Player): void {
  const { clock } = player;
  const time = clock.secondsUntil(clock.endOfDay());
  const rewards = stacksOf(PACKS.join('|'));
  player.send('MonsterInvasionMain_C', { num: invasionOf(player).left, time, monsterId: invaderOf(player), rewards });
}

/** It hits less hard than the role, and has life without end. */
function invader(player: Player): Fighter {
  const fighter = monsterFighter(player, invaderOf(player), 0.6 * player.role.power);
  // Copies the fighter and its attributes and changes only the copy. The life is a thousand times
  // that of the role.
  return { ...fighter, attributes: { ...fighter.attributes, hpMax: 1000 * player.role.hp } };
}

/** The invasion. Each day is a period, whose ranking is paid by mail. */
export const yiShouRq: Feature = {
  tables: { yiShouRuQin: [RULES], ysrqRewardNumber, ysRankingList },
  keys: { ysrqRewardNumber: ['rewardNumber'], ysRankingList: ['ranking'] },
  texts: {
    7050301:
      '1.凶兽每日入侵，每人每日可挑战三次。<br/>2.单次造成的伤害越高，获得的宝箱越多。<br/>3.当日伤害累计为积分，0时按排名以邮件发放奖励。',
  },
  pictures: [
    { name: 'yiShouRQ/img_title.png', kind: 'title', text: '驱除鞑虏' },
    { name: 'yiShouRQ/img_title3.png', kind: 'title', text: '排名奖励' },
    { name: 'yiShouRQ/img_scene.png', place: 'battlefield', time: 'dusk' },
    { name: 'yiShouRQ/img_jd.png', kind: 'redFill' },
    { name: 'yiShouRQ/font_harm.png', kind: 'whiteDigits', chars: '0123456789/', height: 24 },
    { name: 'yiShouRQ/btn_rank.png', shape: 'podium', material: 'gold', text: '排行' },
    { name: 'yiShouRQ/btn_gift.png', shape: 'present', material: 'cinnabar', text: '奖励' },
  ],
  movies: {
    'res/animation/ysrqEff1.json': () => ({ effect: shine, size: [430, 30], tone: GOLD }),
    'res/animation/ysrqEff2.json': () => ({ effect: burst, size: [140, 140], tone: GOLD }),
  },
  redPoints: {
    nodes: [{ id: RedID.v80003, parent: 8 }],
    lit: player => [invasionOf(player).left > 0 && RedID.v80003],
  },
  hubCounters: { [FUNCTION]: { hub: HALL, data: player => [invasionOf(player).left] } },

  situations: {
    yiShouRqSpent: {
      about: 'No fights against the invader left',
      window: FunctionUIConst.UI_YSRQ,
      arrange: player => void Object.assign(invasionOf(player), { left: 0, damage: BEST_DAMAGE / 2 }),
    },
  },

  newDay(player) {
    const { rank } = claimOf(player);
    // Takes the last row whose first place is not beyond the rank; parseInt stops at the comma, so
    // "4,10" reads as 4. Rank 7 therefore gets the row for 4 to 10. A rank of 0, for a player who
    // didn't fight, matches no row and brings no mail.
    const won = ysRankingList.filter(row => Number.parseInt(row.ranking, 10) <= rank).at(-1);
    // Cleared so that a day without fights is not paid for the rank of an earlier one.
    claimOf(player).rank = 0;
    if (won)
      sendMail(player, { title: '驱除鞑虏排名奖励', details: `您位列第${rank}名，奖励随信送达。`, goods: won.prop });
  },

  fights: {
    [FUNCTION]: player => {
      const invasion = invasionOf(player);
      if (invasion.left <= 0) player.refuse('今日次数已用完');
      return {
        opponents: invader(player),
        rounds: RULES.condition,
        anyDamageWins: true,
        settle({ damage }) {
          // A fight is used up when it is settled, whatever its damage.
          invasion.left--;
          invasion.damage += damage;
          // Must follow the added damage, since damageRanking reads the day's sum from the same
          // record.
          claimOf(player).rank = damageRanking(player).own.rank;
          tellState(player);
          // The chests depend on this fight alone, not on the day's sum. Damage below the first
          // limit gives one chest, damage equal to a limit counts as having reached it, and damage
          // at or beyond the last limit gives all sixteen.
          const { rewardNumber } = ysrqRewardNumber.find(({ harm }) => harm > damage) ?? ysrqRewardNumber.at(-1)!;
          // Each chest is drawn separately, so the same item can come up several times.
          return { rewards: Array.from({ length: rewardNumber }, () => player.chance.pick(PACKS)).join('|') };
        },
      };
    },
  },

  answers: {
    MonsterInvasionMain_S: tellState,

    MonsterInvasionRanking_S(player) {
      const { rows, own } = damageRanking(player);
      // Players without damage are not listed, and a player whose own score is 0 is told rank 0.
      const rankingList = rows
        .filter(({ score }) => score)
        .map(row => ({ ...rankingLine(row), damage: `${row.score}` }));
      player.send('MonsterInvasionRanking_C', {
        rankingList,
        myRanking: own.score && own.rank,
        myDamage: `${own.score}`,
      });
    },
  },
};
