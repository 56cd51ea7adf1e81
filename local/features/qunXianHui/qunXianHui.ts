/*
 * Runs a ladder on which the role fights for higher places with tickets that return over time. One
 * stored state holds the order of persons, the best place reached, the places on offer and the
 * tickets. A challenge is accepted for an offered place, pays a ticket, and on a win swaps two
 * entries of the order and draws a new offer. Sweeps of lower places pay tickets for the same
 * reward without a fight, and the best place reached opens the achievement rewards.
 */
import { SECOND } from '#local/Clock';
import type { Feature } from '#local/Feature';
import { personFighter } from '#local/fights/fighters';
import { type FightPlan, startFight } from '#local/fights/startFight';
import { isCount } from '#local/goods';
import type { Person } from '#local/Person';
import type { Player } from '#local/Player';
import { ranking } from '#local/people';
import { powerOf } from '#local/power';
import { attributeTotals } from '#local/strength';
import { TaskList } from '#local/TaskList';
import type { Part, QxhRankingVO } from '#proto';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { diamonds } from '../contest/goods';
import type { PastFight } from '../contest/rivals';
import { heroesOf, isRobot, logFight, logOf, pathOf, serverNameOf, sidesOf } from '../contest/rivals';
import { attemptsBought } from '../shop/attempts';
import { pictures } from './pictures';
import { base, qxhRanking, TOKEN, tables } from './rows';

const LADDER = FunctionConst.FUNCTION_QUNXIANHUI;
const { v80005: RED, v800052: RED_REWARD } = RedID;
/**
 * The table gives 45 in seconds; the product is in the unit of the clock, which countTickets
 * divides by.
 */
const PERIOD = base.propCd * SECOND;
const SHOWN = 6;
const MOST_SWEEPS = 5;

/**
 * The order is sorted by power once, when the state is first made. After that it changes through
 * won challenges, so a later gain in power moves nobody. Index 0 is place 1.
 */
const ladderOf = (player: Player) =>
  player.store.part('ladder', () => {
    const { rows, own } = ranking(player, ({ power }) => power, { own: powerOf(attributeTotals(player)) });
    const order = rows.map(({ person }) => person);
    return { order, best: own.rank, shown: [] as number[], tickets: base.propMax, since: player.clock.now };
  });

/**
 * Persons are found by identity, so the order must hold the very same objects, not copies.
 * Somebody who is not on the ladder gets place 0.
 */
const placeOf = (player: Player, person: Readonly<Person> = player.role) => ladderOf(player).order.indexOf(person) + 1;
/** A new role takes its place when it first looks at the ladder. */
const hasJoined = ({ role, deeds }: Player) => role.isGrown || deeds.total('QxhMain_S') > 0;
const typeOf = (person: Readonly<Person>) => (isRobot(person) ? 2 : 1);

const firstReach = new TaskList(
  'ladderRewards',
  qxhRanking.map(({ id, ranking: places, prop3 }) => {
    // The last number of a range is its worst place: '4,5' gives 5 and '1' gives 1. A best place
    // of 4 therefore meets the range '4,5' but not '3'. As best never gets worse, a reward once
    // earned stays open after later losses of place.
    const last = Number(places.split(',').at(-1));
    return { id, need: 1, reward: prop3, counts: (player: Player) => Number(ladderOf(player).best <= last) };
  }),
);

/** Counts the tickets that have come back, and then some more or fewer. */
function countTickets(player: Player, change = 0): { num: number; remainTime: number } {
  const ladder = ladderOf(player);
  const { clock } = player;
  // With 5 tickets and 100 seconds gone, two periods of 45 have passed and three tickets are
  // missing, so two come back. Bought tickets can lift the stock above propMax; the outer Math.max
  // then makes the gain 0 instead of negative.
  const come = Math.min(Math.floor((clock.now - ladder.since) / PERIOD), Math.max(base.propMax - ladder.tickets, 0));
  ladder.tickets += come;
  // Below the maximum the start moves by whole periods, which keeps the remainder: after 100
  // seconds it moves by 90, and the next ticket is 35 seconds away. At the maximum it is set to
  // now, so time spent with a full stock earns nothing later.
  ladder.since = ladder.tickets >= base.propMax ? clock.now : ladder.since + come * PERIOD;
  // Returned tickets are credited before this test, so one that has just come back can be spent at
  // once. The test stands before the change, which keeps the stock from falling below zero.
  if (ladder.tickets + change < 0) player.refuse('挑战券不足');
  ladder.tickets += change;
  return {
    num: ladder.tickets,
    remainTime: ladder.tickets < base.propMax ? clock.secondsUntil(ladder.since + PERIOD) : 0,
  };
}

/**
 * The place counts from 1 and must exist on the ladder. Heroes are looked up for the first three
 * places; the others carry petId 0.
 */
function entryAt(player: Player, place: number): Part<QxhRankingVO> {
  const person = ladderOf(player).order[place - 1]!;
  const { userId, nickName: name, logo, head, stageVO: stage, power } = person;
  const looks = { logo, head, stage, zdType: pathOf(person), petId: place <= 3 ? heroesOf(player, person)[0] : 0 };
  return {
    ranking: place,
    type: typeOf(person),
    userId,
    name,
    power: `${power}`,
    serverName: serverNameOf(person),
    ...looks,
  };
}

const entriesAt = (player: Player, places: readonly number[]) => places.map(place => entryAt(player, place));

/** The role, up to three of those above it, and as many below it as make six. */
function challengeList(player: Player, { anew = false } = {}): Part<QxhRankingVO>[] {
  const ladder = ladderOf(player);
  const own = placeOf(player);
  if (anew || !ladder.shown.length) {
    // Candidates lie within seven places of the role. From place 20 of a long ladder these are 13
    // to 27: three are drawn from above, then 6 - 1 - 3 = 2 from below.
    const near = ladder.order.map((_, index) => index + 1).filter(place => Math.abs(place - own) <= 7);
    const below = near.filter(place => place > own);
    // Near the foot of the ladder the places above fill the gap: with nobody below, five are asked
    // for instead of three. At place 1 nobody is above, and five come from below.
    const above = player.chance.some(
      near.filter(place => place < own),
      Math.max(3, SHOWN - 1 - below.length),
    );
    ladder.shown = [...above, own, ...player.chance.some(below, SHOWN - 1 - above.length)];
  }
  // The places are stored, not the entries, so the same offer is shown again until a new draw,
  // with the persons who hold those places now.
  return entriesAt(player, ladder.shown);
}

function challenge(player: Player, place: number): FightPlan {
  const ladder = ladderOf(player);
  const own = placeOf(player);
  const rival = ladder.order[place - 1]!;
  // The ticket is paid while the fight is being prepared, so a lost fight costs it too, and a role
  // without tickets gets no plan.
  player.send('QxhRefreshNum_C', countTickets(player, -1));
  return {
    opponents: personFighter(player, rival),
    rounds: base.condition,
    // Both places were read when the fight began. If the role at 20 beats the one at 17, they
    // trade those two entries and nobody between them moves. A defeat is logged but brings no
    // reward and no change of place.
    settle({ isWin }) {
      logFight(player, 'ladder', { rival, isWin, change: 0, rivalChange: 0 });
      if (!isWin) return {};
      ladder.order[place - 1] = player.role;
      ladder.order[own - 1] = rival;
      ladder.best = Math.min(ladder.best, place);
      player.send('QxhRefreshList_C', { type: 1, list: entriesAt(player, [1, 2, 3]) });
      // The swap must come first: the new offer is drawn around the place the role has just won.
      player.send('QxhRefreshList_C', { type: 2, list: challengeList(player, { anew: true }) });
      return { rewards: base.fightReward, attacker: ['QxhResultVO', { userId: player.role.userId, ranking: place }] };
    },
  };
}

/**
 * The client names a place, and it counts if it was in the last offer and still lies above the
 * role. A place that has become the role's own, or is no number, is refused.
 */
function offeredPlace(player: Player, place: number): number {
  const isOffered = ladderOf(player).shown.includes(place) && place < placeOf(player);
  return isOffered ? place : player.refuse('排名已变化，请刷新');
}

/**
 * Goes round the check of offered places, since the next place above need not have been drawn. At
 * the top the result is 0 and no fight starts.
 */
function fightNextAbove(player: Player): void {
  const place = placeOf(player) - 1;
  if (place) startFight(player, LADDER, challenge(player, place));
}

/** The heroes' ladder. */
export const qunXianHui: Feature = {
  tables,
  pictures,
  firstItems: [[TOKEN, 300]],
  texts: {
    7060301:
      '1. 战胜排名更高的侠士，即可与其互换名次。<br/>2. 排名更低的侠士可以扫荡，直接获得挑战奖励。<br/>3. 挑战与扫荡各消耗一张挑战券，挑战券随时间恢复。<br/>4. 首次达到指定名次，可领取成就奖励。',
  },
  redPoints: {
    nodes: [
      { id: RED, parent: RedID.v37 },
      { id: RED_REWARD, parent: RED },
    ],
    // Joining is tested first, so the rewards, which read the ladder, are not asked about for a
    // role that has yet to look at it.
    lit: player => [hasJoined(player) && firstReach.canClaim(player) && RED_REWARD],
  },
  hubCounters: { [LADDER]: { hub: 3, data: player => [`${countTickets(player).num}/${base.propMax}`] } },
  attempts: { [LADDER]: { add: (player, count) => countTickets(player, count).num } },
  fights: { [LADDER]: (player, { uid }) => challenge(player, offeredPlace(player, Number(uid))) },

  situations: {
    qunXianHuiFight: { about: 'A fight with the player one place higher on the ladder', push: fightNextAbove },
    qunXianHuiNoTickets: {
      about: 'The tickets of the ladder are used up',
      window: FunctionUIConst.UI_QunXianHuiMain,
      arrange: player => void (ladderOf(player).tickets = 0),
    },
  },

  answers: {
    QxhMain_S(player) {
      player.send('QxhMain_C', {
        ...countTickets(player),
        topList: entriesAt(player, [1, 2, 3]),
        clist: challengeList(player),
        buyNum: attemptsBought(player, LADDER),
        topRanking: ladderOf(player).best,
        getIds: firstReach.of(player).flatMap(({ id, state }) => (state === 'claimed' ? id : [])),
      });
    },
    QxhRefresh_S(player) {
      // Payment comes before the draw, so the stored offer stays as it was if the price cannot be
      // paid.
      player.pay(diamonds(base.refreshPrice));
      player.send('QxhRefresh_C', { clist: challengeList(player, { anew: true }) });
    },
    QxhSweep_S(player, { ranking: place, num }) {
      // A sweep needs a place below the role and at most five tickets. This is settled before
      // countTickets takes anything, and the order of the ladder is not touched.
      if (place <= placeOf(player) || !isCount(num) || num > MOST_SWEEPS) player.refuse('无法扫荡');
      countTickets(player, -num);
      player.grant(base.fightReward, num);
      player.send('QxhSweep_C', { num });
    },
    QxhRewardGet_S(player, { id }) {
      firstReach.claim(player, id);
      player.send('QxhRewardGet_C', { id });
    },
    QxhLogList_S(player) {
      // The place shown is the one held now, not the one at the time of the fight.
      const sideOf = (person: Readonly<Person>, isWin: boolean) => {
        const { userId, nickName: name, head, level } = person;
        return { userId, name, head, level, isWin, type: typeOf(person), ranking: placeOf(player, person) };
      };
      const lineOf = (past: PastFight) => ({
        type: past.isAttack ? 1 : 2,
        time: past.time,
        ...sidesOf(player, past, sideOf),
      });
      player.send('QxhLogList_C', { list: logOf(player, 'ladder').map(lineOf) });
    },
    QxhRankList_S(player) {
      player.send('QxhRankList_C', { list: ladderOf(player).order.map((_, index) => entryAt(player, index + 1)) });
    },
    QxhClose_S() {},
  },
};
