/*
 * Joins the privilege cards to the game: their table rows, pictures, red points, answers and two
 * situations for trying out the window. `CARDS` is the one source of prices and texts, and both
 * the `privilege` and the `allRecharge` table are made from it. The rules of buying and claiming
 * come from `cards.ts`.
 */
import { PrivilegeCardConfig as Card } from '#data/offers/PrivilegeCardConfig';
import { MINUTE } from '#local/Clock';
import type { Feature } from '#local/Feature';
import { RechargeType } from '#tables/Enumerations';
import { FunctionConst as F } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { pictures } from './artwork';
import { cardAnswers, cardOffer, cardsOf, giveCard, isCardRewardDue, saleOf } from './cards';

const FUNCTIONS = [F.FUNCTION_MONTH_CARD, F.FUNCTION_LIFE_CARD, F.FUNCTION_TIAN_FU_CARD, F.FUNCTION_PRIVILEGE_CARD];
/**
 * The parent of the three red points below.
 */
const HUB_ENTRY = 140003;
/**
 * Shared by 月卡 and 潜龙卡, which put their own line on validity before it.
 */
const MONTHLY = [
  '解锁快速砸石',
  '冒险挂机收益与章节奖励提升',
  '群雄每日扫荡次数增加',
  '天赋激活成功率提升',
  '免看广告，直接领奖',
];
const LIFELONG = [
  '解锁宝甲快速锻造',
  '挑战状持有上限提升',
  '群雄每日扫荡次数再增加',
  '侠客刷新享有保底',
  '免看广告，直接领奖',
];

/** Each card's name and price, and what its text says after its rewards. */
const CARDS = [
  { type: Card.MONTH, name: '月卡', rmb: 30, benefits: ['有效期30天，可续费', ...MONTHLY] },
  { type: Card.LIFE, name: '龙腾卡', rmb: 98, benefits: ['一次购买，永久有效', ...LIFELONG] },
  {
    type: Card.HUNT,
    name: '狩猎特权',
    rmb: 18,
    benefits: ['每日狩猎次数+2', '特制猎刀：结算时兽肉产量提升100%', '特制诱饵：高级猎物出现几率+50%'],
  },
  {
    type: Card.MINING,
    name: '矿场特权',
    rmb: 18,
    benefits: ['免费派遣寻脉宗师，可开采{2}', '赤铜矿与矿晶产量提升100%'],
  },
  { type: Card.QIANLONG2, name: '潜龙卡', rmb: 30, benefits: ['有效期30天', ...MONTHLY] },
  { type: Card.QL_LT, name: '双卡秒杀', rmb: 108, benefits: [] },
].map(card => ({ ...card, id: 6000 + card.type }));

/** The red points of the cards in the window. */
const RED_IDS = new Map([
  [Card.MONTH, 1400031],
  [Card.QIANLONG2, 1400032],
  [Card.LIFE, 140004],
]);

/** The privilege cards. */
export const monthCard: Feature = {
  tables: {
    openFunction: FUNCTIONS.map(id => ({ id, remarks: '特权卡', type: 1, parameter: 5 })),
    privilege: CARDS.map(({ type, id, rmb, benefits }) => {
      // The numbered places stay in the text as they are. A card's benefits may use further ones,
      // as 矿场特权 does with `{2}`. The bundle has no benefits and keeps just the first two lines.
      const text2 = ['立即获得{0}', '每日领取{1}', ...benefits].join('<br/>');
      // The opening reward follows the price: 30 yuan bring 300 of item 240003. The daily one is
      // 50 of item 240004 for every card. `id` is the same in both tables, 6000 plus the type, and
      // `onSale` finds the row by it.
      return { type, id, rmb, openRew: `240003,${10 * rmb}`, everydayRew: '240004,50', text2 };
    }),
    allRecharge: CARDS.map(({ id, rmb, name }) => ({
      id,
      type: RechargeType.PRIVILEGE_CARD,
      rmb,
      name,
      name0: '特权卡',
    })),
  },
  pictures,
  redPoints: {
    nodes: [...RED_IDS.values()].map(id => ({ id, parent: HUB_ENTRY })),
    // Gives the id of each point that is due and `false` for the others. Cards missing from
    // `RED_IDS`, such as 狩猎特权, light nothing.
    lit: player => [...RED_IDS].map(([type, id]) => isCardRewardDue(player, type) && id),
  },
  entrance: player => ({ privilegeCardIds: cardsOf(player) }),
  offers: { [RechargeType.PRIVILEGE_CARD]: cardOffer },
  answers: cardAnswers,
  situations: {
    cardsOwned: {
      about: 'All privilege cards',
      window: FunctionUIConst.UI_MONTH_CARD,
      // The bundle is left out because `giveCard` takes single cards, and both its halves are in
      // the list.
      arrange(player) {
        for (const type of [Card.LIFE, Card.HUNT, Card.MINING, Card.QIANLONG2]) giveCard(player, type);
      },
    },
    cardsSaleEnding: {
      about: 'The sale of the two cards ends in a minute',
      window: FunctionUIConst.UI_MONTH_CARD,
      // Changes the stored sale in place; `void` drops the value of the assignment.
      arrange: player => void (saleOf(player).until = player.clock.now + MINUTE),
    },
  },
};
