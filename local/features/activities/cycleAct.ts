/*
 * Keeps for each player which cyclic activities run and what the ranking goes by, and answers for
 * the ranking window. The list of running activities feeds the window's tabs, and through isListed
 * other features can ask whether theirs is among them. The ranking is computed anew for each
 * request, either from power or from money spent, and is then spread over a fixed number of
 * places. Situations alter the same stored record, so all these answers follow at once.
 */
import { AMBER, GOLD, JADE, SILVER } from '#local/art/palette';
import type { Feature, Situation } from '#local/Feature';
import { listOf } from '#local/goods';
import type { Player } from '#local/Player';
import { madeUpScore, people, ranking } from '#local/people';
import { rechargeOf } from '#local/purchases';
import { ActType } from '#modules/CycleAct/ActType';
import { FunctionConst } from '#tables/FunctionConst';
import { tinted } from './painters';
import { activitiesEnded, endOf } from './season';

const { RECHARGE_RANK, POWER_RANK, GROUP_BUY, RAFFLE, PACKS } = ActType;
const PLACES = 10;
const LEAST_RECHARGE = 6;

/**
 * The two fields are independent: rankType selects the measure of the ranking, while running
 * decides about the tabs. A change to ranking by power therefore leaves RECHARGE_RANK in the list.
 */
const cycleOf = (player: Player) =>
  player.store.part('cycleAct', () => ({
    running: [GROUP_BUY, RAFFLE, PACKS, RECHARGE_RANK] as readonly number[],
    rankType: RECHARGE_RANK as number,
  }));

/** Whether the window has this activity's tab. */
export const isListed = (player: Player, actType: number) => cycleOf(player).running.includes(actType);

/**
 * Valid for places 1 to 10 only, as the amounts reach 0 at place 11. Place 1 gives 3 of 230206,
 * 1000 of 240004 and 20 of 230202; place 10 gives just 100 and 2 of the last two.
 */
const rewardsOf = (place: number) =>
  listOf(`${place <= 3 ? `230206,${4 - place}|` : ''}240004,${1100 - 100 * place}|230202,${22 - 2 * place}`);

/** Few pay, so the last places of the recharge ranking are vacant. */
function standingsOf(player: Player, actType: number) {
  if (actType === POWER_RANK) return ranking(player, ({ power }) => power).rows;
  const options = { own: rechargeOf(player).total, among: people.slice(0, 4) };
  const { rows } = ranking(player, person => madeUpScore(person, 'rankAct', 6480), options);
  // This can drop the player as well, who then gets the reply meant for those without a place.
  return rows.filter(({ score }) => score >= LEAST_RECHARGE);
}

const situation = (about: string, change: Partial<ReturnType<typeof cycleOf>>, window = 70004): Situation => ({
  about,
  window,
  arrange: player => void Object.assign(cycleOf(player), change),
});

/** Which of the cyclic activities run, and the ranking among them. */
export const cycleAct: Feature = {
  pictures: [
    { name: 'rankAct/img_timeBg.png', kind: 'dark' },
    { name: 'rankAct/img_giftBg.png', kind: 'card', grid: '10,10,10,10' },
    ...Object.entries({ 1: '冲榜', 3: '团购', 4: '节日抽奖', 5: '节日礼包' }).map(([index, text]) => {
      return { name: `cycleAct/img_title${index}.png`, kind: 'caption', text } as const;
    }),
    { name: 'cycleAct/btn_close.png', kind: 'back', width: 62, height: 62, states: 3 },
    { name: 'res/ui/cycleAct/bg/img_bottom.png', kind: 'dark', width: 720, height: 110 },
    { name: 'res/ui/cycleAct/bg/img_groupBuybg.jpg', place: 'temple', time: 'dusk', width: 720, height: 1560 },
    ...[GOLD, SILVER, AMBER, JADE].map((tone, index) => {
      const type = index < 3 ? 'png' : 'jpg';
      return { name: `res/ui/cycleAct/bg/img_rank${index + 1}.${type}`, paint: tinted(tone), width: 680, height: 104 };
    }),
    { name: 'rankAct/img_ban1.png', kind: 'fire', text: '充值冲榜' },
    { name: 'rankAct/img_ban2.png', kind: 'fire', text: '战力冲榜', width: 420, height: 104 },
  ],
  situations: {
    activitiesEnded,
    cycleActOne: situation('Only the holiday raffle runs', { running: [RAFFLE] }),
    cycleActNone: situation('No activity runs', { running: [] }),
    cycleActPower: situation('The ranking goes by power', { rankType: POWER_RANK }, RECHARGE_RANK),
  },
  activities: {
    [FunctionConst.FUNCTION_CYCLE_ACTIVE]: player => cycleOf(player).running.map(actType => ({ actType })),
  },
  answers: {
    RankingActMain_S(player) {
      const actType = cycleOf(player).rankType;
      const rows = standingsOf(player, actType);
      // A vacant place is still sent, with its rewards and a score of "0" but neither user nor
      // name.
      const voList = Array.from({ length: PLACES }, (_, index) => {
        const { person, score = 0 } = rows[index] ?? {};
        const rewards = rewardsOf(index + 1);
        return { ranking: index + 1, userId: person?.userId, name: person?.nickName, num: `${score}`, rewards };
      });
      const own = actType === POWER_RANK ? player.role.power : rechargeOf(player).total;
      // Whoever is not among the places shown gets rank 0 along with their own power or recharge
      // total.
      const myRanking = voList.find(({ userId }) => userId === player.role.userId) ?? { ranking: 0, num: `${own}` };
      const measure = actType === POWER_RANK ? '战力' : `累计充值（满${LEAST_RECHARGE}元上榜）`;
      const desc = `活动期间按<font color='#ffe08a'>${measure}</font>排名。<br/>活动结束后，前${PLACES}名的奖励通过邮件发放。`;
      player.send('RankingActMain_C', { actType, voList, myRanking, desc, endTime: endOf(player) });
    },
  },
};
