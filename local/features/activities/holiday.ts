/*
 * Ties together a raffle, a shop that trades its points for goods, and a list of packs. Packs and
 * shop can yield tickets or materials, each ticket buys a draw, and each draw adds points that the
 * shop takes as payment. The raffle, packs and shop are built once when the module loads; what a
 * player has drawn or bought is looked up through the player passed in. Replies read the balance
 * of points after the change they report, so the order of steps in the answers matters.
 */
import { MoneyType } from '#data/bag/MoneyType';
import { bagOf } from '#local/Bag';
import type { Feature } from '#local/Feature';
import { listOf } from '#local/goods';
import { PackList } from '#local/PackList';
import type { Player } from '#local/Player';
import { ActType } from '#modules/CycleAct/ActType';
import { RechargeType } from '#tables/Enumerations';
import { MATERIAL } from '../items/consumables';
import { supplies } from '../shop/supplies';
import { isListed } from './cycleAct';
import { CASH, DailyPacks, DIAMONDS, FREE } from './DailyPacks';
import { board, runner } from './painters';
import { Raffle } from './Raffle';
import { endOf, mustRun, periodOf, whileRunning } from './season';

const TICKET = 233201;
const POINTS = 233202;
const POINTS_A_DRAW = 10;

/**
 * The order counts: the first prize is the guaranteed one, and the place of each gives its id. The
 * odds add up to 10000, so the first has 0.5 percent while all are left. The five rewards belong
 * to 10, 30, 60, 100 and 200 draws in turn.
 */
const raffle = new Raffle(
  'holidayRaffle',
  TICKET,
  [
    ['230206,1', 50, 2],
    ['240004,100', 400, 10],
    ['230102,20', 1800],
    ['230201,5', 1500],
    ['230204,2', 600, 20],
    ['230103,2', 900],
    ['230202,2', 700, 20],
    ['240002,10000', 1800],
    ['230203,10', 1250],
    ['230205,2', 1000],
  ],
  ['230102,50', `${TICKET},5`, '230202,5', '240004,300', '230206,2'],
);

/**
 * The third column is money for CASH but a number of diamonds for DIAMONDS: 200 in the third line
 * is charged in diamonds, 30 in the fourth is paid in money.
 */
const packs = new DailyPacks(320201, [
  ['迎春礼包', CASH, 6, 3, `240003,60|${TICKET},3|240002,20000`],
  ['每日贺礼', FREE, 0, 1, `${TICKET},1|230102,10`],
  ['纳福礼包', DIAMONDS, 200, 2, `${TICKET},5|230201,10`],
  ['团圆礼包', CASH, 30, 1, `240003,300|${TICKET},12|230103,5|230202,3`],
  ['长乐礼包', CASH, 68, 0, `240003,680|${TICKET},25|230204,10|230205,10`],
  ['灯彩礼包', DIAMONDS, 500, 0, `${TICKET},10`],
  ['如意礼包', CASH, 128, 1, `240003,1280|${TICKET},50|230206,1|230103,10`],
  ['鸿运礼包', CASH, 328, 1, `240003,3280|${TICKET},130|230206,3|230202,30`],
]);

/**
 * The client gets these numbers as exchangeType. Within this module only DAILY has a further
 * effect, as it marks the goods as daily for the list.
 */
const DAILY = 1;
const WEEKLY = 2;
const FOR_EVER = 3;
const FOR_THE_EVENT = 4;

const GOODS: readonly [goods: string, points: number, period: number, quota: number][] = [
  ['240002,5000', 0, DAILY, 1],
  ['230206,1', 800, FOR_THE_EVENT, 1],
  ['230103,2', 40, DAILY, 5],
  ['230202,1', 60, WEEKLY, 10],
  ['230204,2', 80, FOR_EVER, 10],
  ['230205,2', 80, FOR_THE_EVENT, 10],
  ['240004,50', 100, DAILY, 2],
  ['230106,2', 50, DAILY, 5],
  ['230110,1', 30, DAILY, 3],
  ['230201,5', 20, 0, 0],
  ['230203,10', 20, 0, 0],
  ['230102,10', 10, 0, 0],
];
const shop = new PackList(
  'holidayShop',
  GOODS.map(([goods, points, period, quota], index) => {
    // Ids follow the order of GOODS, so a new row in the middle would shift those after it. For 0
    // points the price has to come out as an empty list, since the red point and the exchange list
    // both recognise free goods by that.
    return {
      id: index + 1,
      goods,
      period,
      quota,
      price: listOf({ templateId: POINTS, count: points }),
      daily: period === DAILY,
    };
  }),
);

const pointsOf = (player: Player) => bagOf(player).balanceOf(POINTS);
const sold = supplies([[TICKET, 60]]);

/**
 * Serves as the answer to the client's request and is also sent after a milestone is claimed, so
 * that tickets and milestones are up to date.
 */
function sendRaffle(player: Player): void {
  const more = { rewardVO: raffle.track(player), time: periodOf(player), integral: pointsOf(player) };
  player.send('HolidayRaffleMain_C', { ...raffle.state(player), ...more });
}

/** A holiday's raffle, the shop for its points, and its packs. */
export const holiday: Feature = {
  tables: {
    hddcjl: raffle.baseRows,
    choujiangchi: raffle.prizeRows,
    consumables: [
      { id: TICKET, name: '抽奖券', icon: 'ticket_cinnabar', quality: 5, describe: '节日抽奖所用，活动结束时清空。' },
      {
        id: POINTS,
        name: '节日积分',
        icon: 'lantern_gold',
        quality: 4,
        describe: '节日抽奖所得，可在积分兑换中换取物资。',
      },
    ].map(item => ({ ...MATERIAL, ...item })),
    malConfig: sold.malConfig,
    itemGet: [...sold.itemGet, { uId: POINTS, id: POINTS, order: 1, text: '节日抽奖获得' }],
    allRecharge: packs.recharges(RechargeType.HOLIDAY_GIFT, '节日礼包'),
  },
  firstItems: [
    [TICKET, 28],
    [POINTS, 350],
  ],
  texts: {
    7000406: `1、每次抽奖消耗1张抽奖券，并获得${POINTS_A_DRAW}点积分。<br/>2、限量奖品抽完即止；保底进度满时必得大奖。<br/>3、累计抽奖达到指定次数，可领取额外奖励。<br/>4、积分可在积分兑换中使用，活动结束时清空抽奖券。`,
  },
  pictures: [
    { name: 'lottery/img_timeBg.png', kind: 'dark' },
    { name: 'lottery/title1.png', kind: 'fire', text: '节日抽奖' },
    { name: 'lottery/title2.png', kind: 'title', text: '积分兑换' },
    { name: 'lottery/title3.png', kind: 'fire', text: '节日礼包' },
    { name: 'lottery/img_board.png', paint: board },
    { name: 'lottery/img_k.png', paint: runner },
    { name: 'lottery/img_cell.png', kind: 'card' },
    { name: 'lottery/img_lantern.png', shape: 'lantern', material: 'gold' },
    { name: 'lottery/btn_gl.png', kind: 'emblem', shape: 'rolling-dices', material: 'bone', text: '概率' },
    { name: 'lottery/btn_jfdh.png', kind: 'emblem', shape: 'shop', material: 'amber', text: '积分兑换' },
  ],
  redPoints: {
    nodes: [
      { id: 3003, parent: 30 },
      { id: 3005, parent: 30 },
      { id: 3004, parent: 3005 },
      { id: 'holidayMilestones', parent: 3005 },
    ],
    lit: whileRunning(player => {
      const hasRaffle = isListed(player, ActType.RAFFLE);
      // Each entry is either a red point's id or false. Node 3004 lights for free goods that are
      // still left, not for goods the player could afford with points.
      return [
        isListed(player, ActType.PACKS) && packs.hasFree(player) && 3003,
        hasRaffle && shop.of(player).some(({ price, left }) => !price.length && left > 0) && 3004,
        hasRaffle && raffle.canClaim(player) && 'holidayMilestones',
      ];
    }),
  },
  situations: {
    holidaySoldOut: {
      about: 'All packs and goods that have a limit are sold out',
      window: 18,
      arrange(player) {
        packs.sellOut(player);
        shop.sellOut(player);
      },
    },
  },
  offers: { [RechargeType.HOLIDAY_GIFT]: packs.offer },
  answers: {
    HolidayPack_S: player => player.send('HolidayPack_C', { packs: packs.vos(player), time: `${endOf(player)}` }),
    HolidayPackGet_S: (player, { id }) => player.send('HolidayPackGet_C', { id, reward: packs.take(player, id) }),

    HolidayRaffleMain_S: sendRaffle,

    HolidayRaffle_S(player, { num }) {
      // The draw comes first because it checks the season and the number and takes the tickets;
      // points are granted only after that. Ten draws bring 100 points, which show up in integral
      // and not among the rewards.
      const draw = raffle.draw(player, num);
      player.grant(`${POINTS},${POINTS_A_DRAW}`, num);
      player.send('HolidayRaffle_C', { ...draw, integral: pointsOf(player) });
    },

    HolidayNumRewardGet_S(player, { num }) {
      player.send('HolidayNumRewardGet_C', raffle.claim(player, num));
      // A reward may be tickets, of which that reply says nothing.
      sendRaffle(player);
    },

    HolidayExchange_S(player) {
      // Free goods have no first price, so exchange is undefined and coinType becomes free; the
      // row for 800 points gets its price and the type props.
      const exchangeList = shop.of(player).map(({ id, goods, price: [exchange], period, quota, bought }) => {
        const terms = { exchange, coinType: exchange ? MoneyType.props : MoneyType.free, exchangeType: period };
        return { goodID: id, reward: listOf(goods)[0], limit: quota, count: bought, ...terms };
      });
      player.send('HolidayExchange_C', { exchangeList });
    },

    HolidayGetExchange_S(player, { goodID, num }) {
      mustRun(player);
      // The purchase must precede the reply, because score is the balance left after paying. The
      // count sent is the total bought so far, not the number just asked for.
      const count = shop.buy(player, goodID, num).bought;
      player.send('HolidayGetExchange_C', { goodID, num, count, status: 1, score: pointsOf(player) });
    },
  },
};
