/*
 * Runs a contest for points between the role and rivals drawn to fit its power. Lasting state
 * holds the rivals, the group and whether a supreme list exists; daily state holds the counts of
 * fights and refreshes and the homage. A fight takes one of the offered rivals, uses up a count
 * and settles points, after which new rivals are drawn and the whole state is sent again. Daily
 * tasks count the same fights.
 */
import type { Feature, Situation } from '#local/Feature';
import { personFighter } from '#local/fights/fighters';
import type { FightPlan } from '#local/fights/startFight';
import type { Person } from '#local/Person';
import type { Player } from '#local/Player';
import type { Ranked } from '#local/people';
import { madeUpScore, ranking } from '#local/people';
import { attributesWorth } from '#local/power';
import { TaskList } from '#local/TaskList';
import type { Part, RealmBattleVO, TurnbaseFight_S } from '#proto';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { diamonds, JADE } from '../contest/goods';
import { drawRivals, heroesOf, logOf, pathOf, serverNameOf, sidesOf } from '../contest/rivals';
import { ScoreBoard } from '../contest/ScoreBoard';
import { base, pictures, REFRESH_PRICES, tables, tongJingTask, WIN_SCORES } from './rows';

const CONTEST = FunctionConst.FUNCTION_REALM_BATTLE;
const { v80008: RED, v800081: RED_TASK } = RedID;
const HIGHEST_GROUP = 6;
const STAGES_PER_GROUP = 3;
const SUPREME = 50;
/** The rivals' power, in shares of the role's; and that of somebody's three bodies, in shares of his first. */
const SHARES = [1.2, 0.95, 0.7, 0.6, 0.5];
/**
 * Shares of a person's power for the three fights of the highest group; lower groups use just the
 * first. Power 1000 gives bodies of 1000, 800 and 650.
 */
const BODIES = [1, 0.8, 0.65];
const LEAST_SCORE = 5;

const scores = new ScoreBoard('realmContest', 2400);
const tasks = new TaskList(
  'realmContestTasks',
  tongJingTask.map(({ id, pkNum, rew }) => ({ id, need: pkNum, reward: rew, counts: `fought.${CONTEST}` as const })),
  { daily: true },
);

/**
 * Group 0 means that none has been set, and groupOf then works it out from the stage.
 */
const contestOf = (player: Player) =>
  player.store.part('realmContest', () => ({
    rivals: [] as Readonly<Person>[],
    group: 0,
    hasSupreme: player.role.isGrown,
  }));
/**
 * Made anew for each day, so free fights, free refreshes, purchases and homage start over
 * together.
 */
const dayOf = (player: Player) =>
  player.today.part('realmContest', () => ({
    counts: { num: base.freePkNum, buyNum: 0, refreshNum: base.freeResetNum, buyRefresh: 0 },
    hasPaidHomage: false,
  }));

/**
 * Three stages share a group: stage 7 gives 7 / 3, rounded up to 3. Stages from 16 on end in group
 * 6, however high they go. A stored group takes precedence over the stage.
 */
const groupOf = (player: Player) =>
  contestOf(player).group || Math.min(Math.ceil(player.role.stage / STAGES_PER_GROUP), HIGHEST_GROUP);
const hasBodies = (player: Player) => groupOf(player) === HIGHEST_GROUP;
const owesHomage = (player: Player) => contestOf(player).hasSupreme && !dayOf(player).hasPaidHomage;

function voOf(player: Player, { rank, person, score }: Ranked): Part<RealmBattleVO> {
  const { userId, nickName: name, head, logo } = person;
  const power = BODIES.slice(0, hasBodies(player) ? 3 : 1).map(share => `${Math.round(share * person.power)}`);
  // Drawn rivals come with rank 0, which counts as no rank, so they get no hero, just like those
  // below third place.
  const petId = rank && rank <= 3 ? heroesOf(player, person)[0] : 0;
  return {
    ranking: rank,
    userId,
    name,
    head,
    logo,
    power,
    score,
    petId,
    zdType: pathOf(person),
    serverName: serverNameOf(person),
  };
}

function rivalsOf(player: Player, { anew = false } = {}): Part<RealmBattleVO>[] {
  const contest = contestOf(player);
  // Five rivals are drawn for the highest group and three for the others. They stay until a new
  // draw is asked for, so looking at the window again does not change them.
  if (anew || !contest.rivals.length) contest.rivals = drawRivals(player, SHARES.slice(0, hasBodies(player) ? 5 : 3));
  return contest.rivals.map(person => voOf(player, { rank: 0, person, score: LEAST_SCORE }));
}

/**
 * The homage field zan is 0 without a supreme list, 1 when homage has been paid today and 2 while
 * it is owed.
 */
function sendState(player: Player, { anew = false } = {}): void {
  const { rows, own } = scores.ranking(player);
  player.send('RealmBattleMain_C', {
    ...dayOf(player).counts,
    topList: rows.slice(0, 3).map(row => voOf(player, row)),
    clist: rivalsOf(player, { anew }),
    rank: own.rank,
    score: own.score,
    time: player.clock.secondsUntil(player.clock.endOfDay()),
    realm: groupOf(player),
    zan: owesHomage(player) ? 2 : Number(contestOf(player).hasSupreme),
  });
}

function fight(player: Player, { uid }: TurnbaseFight_S): FightPlan {
  const { rivals } = contestOf(player);
  const { counts } = dayOf(player);
  // The rival is looked up before the count is touched, so a request for somebody no longer
  // offered costs no fight.
  const rival = rivals.find(({ userId }) => userId === uid) ?? player.refuse('对手已变更');
  if (counts.num <= 0) player.refuse('征战次数不足');
  // Used up when the fight is prepared, whatever its result.
  counts.num--;
  // The first body keeps the person's real attributes. The others keep the rest of the fighter but
  // get attributes worth their share of the power.
  const bodyOf = (person: Readonly<Person>, share: number) => {
    const fighter = personFighter(player, person);
    return share === 1 ? fighter : { ...fighter, attributes: attributesWorth(person.power * share) };
  };
  return {
    battles: BODIES.slice(0, hasBodies(player) ? 3 : 1).map(share => ({
      own: bodyOf(player.role, share),
      opponents: bodyOf(rival, share),
    })),
    rounds: base.condition,
    settle({ isWin }) {
      // The points for a win follow the rival's position in the offer, and LEAST_SCORE steps in if
      // the list of points is shorter. The offer was read when the fight began, so the position
      // still fits if new rivals have been drawn since.
      const { own, other } = scores.settle(player, rival, isWin, WIN_SCORES[rivals.indexOf(rival)] ?? LEAST_SCORE);
      const recordOf = ({ userId, score, change }: typeof own) =>
        ['RealmBattleResultVO', { userId, score, changeValue: change }] as const;
      // Comes after the settling, so the state sent shows the new points and rank; it also
      // replaces the rivals just fought over.
      sendState(player, { anew: true });
      return { attacker: recordOf(own), target: recordOf(other) };
    },
  };
}

const situation = (about: string, arrange: (player: Player) => unknown): Situation => ({
  about,
  arrange,
  window: FunctionUIConst.UI_REALM_BATTLE,
});

/** The contest within a group of realms. */
export const realmBattle: Feature = {
  tables,
  pictures,
  texts: {
    8000024: '挑战次数不足',
    7060506:
      '1. 修士按境界分入六个境域，只与同境之人斗法。<br/>2. 战胜对手获得积分，对手位次越高，积分越多。<br/>3. 最高境域由三身依次出战，三局两胜。<br/>4. 每日按排名发放奖励，每周日按境域结算。<br/>5. 每周结算后，前五十名进入至尊榜，受众人朝拜。',
  },
  redPoints: {
    nodes: [
      { id: RED, parent: RedID.v37 },
      { id: RED_TASK, parent: RED },
      { id: 800082, parent: RED },
    ],
    lit: player => [tasks.canClaim(player) && RED_TASK, owesHomage(player) && 800082],
  },
  hubCounters: { [CONTEST]: { hub: 3, data: player => [dayOf(player).counts.num] } },
  fights: { [CONTEST]: fight },

  situations: {
    realmBattleHighest: situation(
      'The group in which three bodies fight',
      player => (contestOf(player).group = HIGHEST_GROUP),
    ),
    realmBattleFirstWeek: situation('There is no supreme list yet', player => (contestOf(player).hasSupreme = false)),
    realmBattleSpent: situation('The fights and free refreshes of the day are used', player => {
      // The daily counts are changed in place, which leaves the numbers of bought fights and
      // refreshes alone.
      Object.assign(dayOf(player).counts, { num: 0, refreshNum: 0 });
      // The spent fights are also entered as deeds, so the tasks agree with the used counts.
      player.deeds.add(`fought.${CONTEST}`, base.freePkNum);
    }),
  },

  answers: {
    RealmBattleMain_S: player => sendState(player),
    RealmBattleRefresh_S(player) {
      const { counts } = dayOf(player);
      // Free refreshes go first. After that buyRefresh picks the price, so the first paid one
      // costs the first entry; past the end of the list there is no price and the request is
      // refused.
      if (counts.refreshNum > 0) {
        counts.refreshNum--;
      } else {
        player.pay(diamonds(REFRESH_PRICES[counts.buyRefresh] ?? player.refuse('刷新次数不足')));
        // Counted after the payment, so a refused one does not move the role on to the next price.
        counts.buyRefresh++;
      }
      player.send('RealmBattleRefresh_C', { clist: rivalsOf(player, { anew: true }) });
      player.send('RealmBattleRefreshNum_C', counts);
    },
    RealmBattleBuyNum_S(player, { num }) {
      const { counts } = dayOf(player);
      if (counts.buyNum + num > base.payPkNum) player.refuse('已达到购买上限');
      player.pay(diamonds(base.pkNumPrice), num);
      counts.buyNum += num;
      counts.num += num;
      player.send('RealmBattleRefreshNum_C', counts);
    },
    RealmBattleLogList_S(player) {
      const sideOf = ({ userId, nickName: name, head }: Readonly<Person>, isWin: boolean, score: number) => ({
        userId,
        name,
        head,
        isWin,
        score,
      });
      player.send('RealmBattleLogList_C', {
        list: logOf(player, 'realmContest').map(past => sidesOf(player, past, sideOf)),
      });
    },
    RealmBattleRankList_S(player) {
      player.send('RealmBattleRankList_C', { list: scores.ranking(player).rows.map(row => voOf(player, row)) });
    },
    RealmBattleSupreme_S(player) {
      // This ranking uses scores made for last week and is separate from the running score board.
      const { rows } = ranking(player, person => madeUpScore(person, 'lastWeek', 9000));
      // Without a supreme list the answer is still sent, but empty; otherwise it holds at most
      // fifty.
      const list = contestOf(player).hasSupreme ? rows.slice(0, SUPREME).map(row => voOf(player, row)) : [];
      player.send('RealmBattleSupreme_C', { list });
    },
    RealmBattleZan_S(player) {
      // Refuses both a second homage on the same day and one where no supreme list exists. The
      // mark is set before the jade is granted.
      if (!owesHomage(player)) player.refuse('今日已朝拜');
      dayOf(player).hasPaidHomage = true;
      player.send('RealmBattleZan_C', { props: player.grant(`${JADE},20`) });
    },
    RealmBattleTask_S(player) {
      // The client gets states as numbers: open is 0, done is 1 and claimed is 2.
      const list = tasks.of(player).map(({ id, state }) => ({ id, state: ['open', 'done', 'claimed'].indexOf(state) }));
      player.send('RealmBattleTask_C', { list, num: player.deeds.today(`fought.${CONTEST}`) });
    },
    RealmBattleTaskGet_S(player, { id }) {
      tasks.claim(player, id);
      player.send('RealmBattleTaskGet_C', { id });
    },
  },
};
