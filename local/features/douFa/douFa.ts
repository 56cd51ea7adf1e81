import { bagOf } from '#local/Bag';
import type { Feature } from '#local/Feature';
import { personFighter } from '#local/fights/fighters';
import type { FightPlan } from '#local/fights/startFight';
import type { Person } from '#local/Person';
import type { Player } from '#local/Player';
import { people } from '#local/people';
import type { TurnbaseFight_S } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { COIN, HONOUR, JADE } from '../contest/goods';
import { buttonsIn, wordsIn } from '../contest/pictures';
import { drawRivals, heroesOf, isRobot, logOf, pathOf } from '../contest/rivals';
import { ScoreBoard } from '../contest/ScoreBoard';

const DUEL = FunctionConst.FUNCTION_DOU_FA;
const TICKET = ClientConst.douFaProp;
const REVENGE = 2;
const LISTED = 50;
/** The rivals' power, in shares of the role's. */
const SHARES = [1.25, 0.5, 1, 0.75, 1.6];
const { v80001: RED, v800011: RED_LOG, v800012: RED_FIGHT } = RedID;

const base = {
  fightConsume: `${TICKET},1`,
  refreshConsume: `${COIN},500`,
  fightReward: `${HONOUR},20|${COIN},1000`,
  cond: 5000,
  condition: 15,
  propMax: 60,
  privilegePropMax: 10,
};

const scores = new ScoreBoard('duel', 3000);

const duelOf = (player: Player) =>
  player.store.part('duel', () => ({ rivals: [] as Readonly<Person>[], among: people, hasNews: player.role.isGrown }));

const stakeOf = ({ role }: Player, { power }: Readonly<Person>) =>
  Math.min(Math.max(Math.round((20 * power) / role.power), 5), 40);

function sendRivals(player: Player, { anew = false } = {}): void {
  const duel = duelOf(player);
  if (anew || !duel.rivals.length) duel.rivals = drawRivals(player, SHARES);
  const list = duel.rivals.map(rival => {
    const { userId, nickName: name, head, power } = rival;
    return {
      userId,
      name,
      head,
      power: `${power}`,
      score: stakeOf(player, rival),
      isRobot: isRobot(rival),
      zdType: pathOf(rival),
    };
  });
  player.send('DoufaChallengeList_C', { list });
}

function sendLog(player: Player): void {
  const list = logOf(player, 'duel').map(({ uid, rival, isWin, change, time, isAvenged }) => {
    const { userId, nickName: name, head, power } = rival;
    return { uid, userId, name, head, power: `${power}`, isWin, score: change, time, isRevenge: isAvenged };
  });
  duelOf(player).hasNews = false;
  player.send('DoufaLogList_C', { list });
}

function fight(player: Player, { uid, args }: TurnbaseFight_S): FightPlan {
  const lost = logOf(player, 'duel').find(one => one.uid === uid && !one.isWin && !one.isAvenged);
  const avenged = Number(args) === REVENGE ? (lost ?? player.refuse('无法复仇')) : undefined;
  const rival =
    avenged?.rival ?? duelOf(player).rivals.find(({ userId }) => userId === uid) ?? player.refuse('对手已变更');
  player.pay(base.fightConsume);
  return {
    opponents: personFighter(player, rival),
    rounds: base.condition,
    settle({ isWin }) {
      const { own, other } = scores.settle(player, rival, isWin, stakeOf(player, rival));
      if (avenged) {
        avenged.isAvenged = true;
        sendLog(player);
      } else {
        sendRivals(player, { anew: true });
      }
      return {
        rewards: isWin ? base.fightReward : [],
        attacker: ['DoufaResultVO', own],
        target: ['DoufaResultVO', other],
      };
    },
  };
}

/** The duel. */
export const douFa: Feature = {
  tables: {
    douFa: [base],
    douFaRanking: ['1', '2', '3', '4,10', '11,20', '21,50', '51,200'].map((ranking, index) => ({
      ranking,
      prop: `${HONOUR},${200 - 25 * index}|${COIN},${20_000 - 2000 * index}|${TICKET},${8 - index}`,
      prop2: `${JADE},${500 - 70 * index}|${HONOUR},${1000 - 120 * index}|230103,${14 - 2 * index}`,
    })),
  },
  texts: {
    7060203:
      '1. 每次挑战消耗一张挑战状，砸开神石可得挑战状。<br/>2. 胜者获得积分，对手越强积分越多；败者失去积分。<br/>3. 落败之后，可在日志中复仇一次。<br/>4. 每日与每周按排名结算，奖励通过邮件发放。',
  },
  pictures: [
    { name: 'douFa/img_title.png', kind: 'title', text: '擂台比武' },
    { name: 'douFa/img_stage.png', place: 'battlefield', time: 'dusk' },
    ...wordsIn('douFa', 'caption', { lab1: '每周奖励', lab2: '每日奖励' }),
    ...buttonsIn('douFa', {
      btn_gift: ['open-treasure-chest', 'gold', '奖励'],
      btn_log: ['scroll-quill', 'paper', '日志'],
      btn_fight: ['crossed-swords', 'steel', '挑战'],
      btn_nianYa: ['thor-fist', 'flame', '碾压'],
    }),
  ],
  redPoints: {
    nodes: [
      { id: RED, parent: RedID.v37 },
      { id: RED_LOG, parent: RED },
      { id: RED_FIGHT, parent: RED },
    ],
    lit: player => [duelOf(player).hasNews && RED_LOG, player.canPay(base.fightConsume) && RED_FIGHT],
  },
  hubCounters: { [DUEL]: { hub: 3, data: player => [bagOf(player).balanceOf(TICKET)] } },
  fights: { [DUEL]: fight },

  situations: {
    douFaYoung: {
      about: 'Only one other player has duelled, and the log is empty',
      window: FunctionUIConst.UI_DOU_FA,
      arrange(player) {
        Object.assign(duelOf(player), { among: people.slice(0, 1), hasNews: false });
        logOf(player, 'duel').length = 0;
      },
    },
  },

  answers: {
    DoufaMain_S(player) {
      const { rows, own } = scores.ranking(player, duelOf(player).among);
      const list = rows.slice(0, LISTED).map(({ rank, score, person }) => {
        const { userId, nickName: name, logo, head, stageVO: stage } = person;
        const [templateId] = rank <= 3 ? heroesOf(player, person) : [];
        return { userId, name, logo, head, stage, score, ranking: rank, pet: templateId ? { templateId } : undefined };
      });
      player.send('DoufaMain_C', { list, myRanking: own.rank, myScore: own.score });
    },
    DoufaChallengeList_S: player => sendRivals(player),
    DoufaRefreshList_S(player) {
      player.pay(base.refreshConsume);
      sendRivals(player, { anew: true });
    },
    DoufaLogList_S: sendLog,
  },
};
