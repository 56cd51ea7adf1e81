/*
 * Runs the tournament: debate fights, daily counts, score gifts, bracket pages, worship, and the
 * situations that move it to another phase. Requests read the stored tournament and the day's
 * counts, refuse what these do not allow, then change them and answer with the new values. The
 * drawn rivals link the main page, the refresh and the fight: `opponentsOf` stores them and
 * `fight` looks its opponent up among them, so they must be drawn before a fight can start.
 * Settling a fight scores it and draws the next rivals. Betting and standings add their own
 * answers to the same table.
 */
import { MallConfig } from '#data/bag/MallConfig';
import { midnightOf, SECOND } from '#local/Clock';
import type { Feature, Situation } from '#local/Feature';
import { personFighter } from '#local/fights/fighters';
import type { FightPlan } from '#local/fights/startFight';
import { listOf } from '#local/goods';
import type { Person } from '#local/Person';
import type { Player } from '#local/Player';
import { people } from '#local/people';
import { TaskList } from '#local/TaskList';
import { ChatType, type LunDaoBianFaRoleVO, type Part, type TurnbaseFight_S } from '#proto';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { COIN, diamonds } from '../contest/goods';
import { drawRivals, heroesOf } from '../contest/rivals';
import { guessAnswers } from './guessing';
import { pictures } from './pictures';
import { base, FIELDS, FIRST_DAYS, lunDaoScoreRew, PRIZE, REFRESH_PRICES, tables } from './rows';
import { standingAnswers, standingsOf } from './standings';
import {
  championVO,
  EDITION,
  entrantsOf,
  GROUP_SIZE,
  groupOf,
  Phase,
  rankVO,
  scores,
  tournamentOf,
} from './tournament';

const TOURNAMENT = FunctionConst.FUNCTION_LUN_DAO;
const DEBATERS = 2048;
const FREE_REFRESH = 1;
const DAYS = 7;
const WORSHIP_PRIZE = 10;
/** The opponents' power in shares of the role's, and what a win over each brings. */
const SHARES = [0.7, 1, 1.25];
/**
 * Read by the rival's place, like the shares, so both lists need the same length: the rival at
 * place 1 has a share of 1 and brings 60.
 */
const STAKES = [40, 60, 90];

/**
 * These keys are also fields of `LunDaoMain_C`, which spreads this object, so renaming one changes
 * the message.
 */
const dayOf = (player: Player) =>
  player.today.part('tournament', () => ({
    bianFaNum: base.freePkNum,
    buyBianFaNum: 5,
    bianFaRefreshNum: base.freeResetNum,
    buyRefreshNum: 0,
    cbCount: 3,
  }));

const gifts = new TaskList(
  'tournamentGifts',
  lunDaoScoreRew.map(({ id, score, scoreRew }) => ({
    id,
    need: score,
    reward: scoreRew,
    // Progress is the score on the board itself, so nothing has to be reported to the list after a
    // fight.
    counts: (player: Player) => scores.scoreOf(player),
  })),
);

/**
 * The empty array makes `flatMap` drop each gift that is not claimed, which leaves plain ids.
 */
const claimedGifts = (player: Player) => gifts.of(player).flatMap(({ id, state }) => (state === 'claimed' ? id : []));

function requirePhase(player: Player, phase: number): void {
  if (tournamentOf(player).phase !== phase) player.refuse('不在该阶段');
}

function roleVO(person: Readonly<Person>, score: number): Part<LunDaoBianFaRoleVO> {
  const { userId, nickName: name, logo, head, power } = person;
  return { userId, name, logo, head, power, score };
}

function opponentsOf(player: Player, { anew = false } = {}): Part<LunDaoBianFaRoleVO>[] {
  const tournament = tournamentOf(player);
  // Stored rivals are kept unless a new draw is asked for, so opening the page again shows the
  // same opponents and the fight can still find them.
  if (anew || !tournament.rivals.length) tournament.rivals = drawRivals(player, SHARES);
  // The `score` sent for a rival is the stake for its place, 40, 60 or 90, and not its own score.
  return tournament.rivals.map((rival, place) => ({
    ...roleVO(rival, STAKES[place]!),
    petIds: heroesOf(player, rival),
  }));
}

/** It has begun so that today lies in its phase, and the stage that is being played is the newest open one. */
function timesOf(player: Player): { startTime: number; endTime: number } {
  const { phase, day } = tournamentOf(player);
  // The bracket spans several days, so its stored day counts; other phases take their first day.
  // The celebration has phase 5, so `FIRST_DAYS[4]` gives day 4 and the start moves back by three
  // days.
  const today = phase === Phase.BRACKET ? day : FIRST_DAYS[phase - 1]!;
  const start = midnightOf(player.clock.now, 1 - today);
  return { startTime: start / SECOND, endTime: midnightOf(start, DAYS) / SECOND };
}

function fight(player: Player, { uid }: TurnbaseFight_S): FightPlan {
  const { rivals } = tournamentOf(player);
  // An opponent who was on a list that has since been redrawn is no longer found, and the fight is
  // refused.
  const rival = rivals.find(({ userId }) => userId === uid) ?? player.refuse('对手已变更');
  requirePhase(player, Phase.DEBATE);
  if (dayOf(player).bianFaNum <= 0) player.refuse('斗法次数不足');
  // The attempt is spent when the fight is planned, whatever its result. It comes after all the
  // checks, so a refused request costs nothing.
  dayOf(player).bianFaNum--;
  return {
    opponents: personFighter(player, rival),
    settle({ isWin }) {
      // `rivals` is the list in which the opponent was found, so its index still gives the right
      // stake after the stored list is replaced.
      const { own, other } = scores.settle(player, rival, isWin, STAKES[rivals.indexOf(rival)]!);
      // A loss also brings new opponents, not only a win.
      opponentsOf(player, { anew: true });
      return {
        rewards: isWin ? `${PRIZE},20|${COIN},2000` : [],
        attacker: ['LunDaoResultVO', own],
        target: ['LunDaoResultVO', other],
      };
    },
  };
}

function invite(player: Player): void {
  const { startTime, endTime } = timesOf(player);
  // The end is the midnight after the last day. One second less falls on the last day itself, so a
  // start on the 1st reads as 1st to 7th instead of 8th.
  const dates = [startTime, endTime - 1].map(time => new Date(time * SECOND));
  player.send('LunDaoPop_C', {
    time: dates.map(date => `${date.getMonth() + 1}月${date.getDate()}日`).join(' - '),
    endTime: endTime - player.clock.seconds,
    props: listOf(tables.lunDaoGrade.at(-1)!.rew),
  });
}

const inPhase = (about: string, phase: number, day = 2): Situation => ({
  about,
  window: FunctionUIConst.UI_LUN_DAO,
  // Changes the stored tournament in place and keeps its rivals. `void` drops the object that
  // `Object.assign` returns.
  arrange: player => void Object.assign(tournamentOf(player), { phase, day }),
});

/** The tournament across servers. It stays in the debate unless a situation says otherwise. */
export const lunDao: Feature = {
  tables,
  pictures,
  firstItems: [[PRIZE, 500]],
  fights: { [TOURNAMENT]: fight },
  mallEarnings: { [MallConfig.LUNDAO]: player => player.deeds.total(`gained ${PRIZE}`) },

  situations: {
    lunDaoPreview: inPhase('The tournament is announced', Phase.PREVIEW),
    lunDaoRanking: inPhase('The debate of the tournament is over', Phase.RANKING),
    lunDaoBracket: inPhase('The last 64 play, and the final is locked', Phase.BRACKET),
    lunDaoFinal: inPhase('The last eight play', Phase.BRACKET, 3),
    lunDaoCelebration: inPhase('The champion is worshipped', Phase.CELEBRATION, 3),
    lunDaoInvitation: { about: 'The popup that invites to the tournament', push: invite },
  },

  answers: {
    ...guessAnswers,
    ...standingAnswers,
    LunDaoMain_S(player) {
      // Without arguments this ranks the role's own group by score.
      const { rows, own } = standingsOf(player);
      player.send('LunDaoMain_C', {
        ...dayOf(player),
        ...timesOf(player),
        index: EDITION,
        group: groupOf(player.role).stages.join(),
        pageType: tournamentOf(player).phase,
        weiMian: Array.from({ length: 8 }, (_, index) => `青云${index + 1}服`),
        list: opponentsOf(player),
        point: scores.scoreOf(player),
        getList: claimedGifts(player),
        rankList: rows.slice(0, 3).map(row => rankVO(player, row)),
        myRank: own?.rank,
        roleNum: DEBATERS,
        bestVO: championVO(player, people[0]!),
      });
    },
    LunDaoPkInfo_S(player, { val }) {
      // Turns the size of a field into its stage: 512 gives 1, 64 gives 2, 8 gives 3. An unknown
      // size gives -1 + 1 = 0, which is falsy and therefore refused.
      const stage = FIELDS.indexOf(val) + 1 || player.refuse('该阶段不存在');
      // A field of 64 makes eight groups. A group without entrants yet is still sent, with an
      // empty list, so the ids stay continuous.
      const rankList = Array.from({ length: val / GROUP_SIZE }, (_, index) => ({
        zuId: index + 1,
        list: entrantsOf(player, stage, index + 1).map(({ person, slots: [type1, type2, type3, type4] }) => {
          // The types are the slots reached round by round; a round that the entrant has not won
          // leaves its type undefined.
          return { type1, type2, type3, type4, vo: roleVO(person, scores.scoreOf(player, person)) };
        }),
      }));
      // The role's group is 1 at every stage, because `entrantsOf` seats the role there.
      player.send('LunDaoPkInfo_C', { val, rankList, myZuId: 1 });
    },
    LunDaoCb_S(player) {
      const day = dayOf(player);
      requirePhase(player, Phase.CELEBRATION);
      if (day.cbCount <= 0) player.refuse('今日次数已用完');
      player.grant(`${PRIZE},${WORSHIP_PRIZE}`);
      // The decrement comes before the value is read, so the client gets what is left: 3 becomes 2
      // after the first worship.
      player.send('LunDaoCb_C', { cbCount: --day.cbCount });
      const message = `<span color='#0ff30b'>膜拜成功，获得论道玉x${WORSHIP_PRIZE}</span>`;
      player.send('Chat_C', { channelType: ChatType.MSG_MIDDLE_DOWN_SCROLL, message });
    },
    LunDaoGetGift_S(player) {
      // Claiming has to come first, so that the list sent below already contains the gifts claimed
      // now.
      const reward = gifts.claimAll(player);
      player.send('LunDaoGetGift_C', { reward, getList: claimedGifts(player) });
    },
    LunDaoBuyBianFaCount_S(player, { num }) {
      const day = dayOf(player);
      if (num > day.buyBianFaNum) player.refuse('已达到购买上限');
      player.pay(diamonds(base.pkNumPrice), num);
      day.buyBianFaNum -= num;
      day.bianFaNum += num;
      player.send('LunDaoBuyBianFaCount_C', { bianFaNum: day.bianFaNum, buyBianFaNum: day.buyBianFaNum });
    },
    LunDaoBuyBianRefresh_S(player, { type }) {
      const day = dayOf(player);
      if (type === FREE_REFRESH) {
        if (day.bianFaRefreshNum <= 0) player.refuse('刷新次数不足');
        day.bianFaRefreshNum--;
      } else {
        // The price depends on how many refreshes were bought today: 10, 20, then 30. A fourth
        // finds no price and is refused before anything is paid.
        player.pay(diamonds(REFRESH_PRICES[day.buyRefreshNum] ?? player.refuse('刷新次数不足')));
        day.buyRefreshNum++;
      }
      // The new rivals are drawn only here, after the free count or the payment has gone through.
      player.send('LunDaoBuyBianRefresh_C', {
        type,
        buyRefreshNum: day.buyRefreshNum,
        list: opponentsOf(player, { anew: true }),
      });
    },
  },
};
