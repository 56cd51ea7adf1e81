/*
 * Holds the rows of the guild war: its base values, rank rewards, gifts, merit shop, items and
 * texts. The plain constants come first, and warTables gathers them with the derived shop and
 * recharge rows into tables by name. Other code reads some rows directly, such as GIFTS and
 * RANK_REWARDS, so a change here alters both the tables and the payouts. Goods are written as an
 * item id and an amount with a comma between, and several are joined by a bar.
 */
import { BY_EARNINGS, MallConfig, type MallGoods } from '#data/bag/MallConfig';
import { MoneyType } from '#data/bag/MoneyType';
import { GiftKind } from '#modules/legionFight/warRules';
import { RechargeType } from '#tables/Enumerations';
import { MATERIAL } from '../items/consumables';
import { supplies } from '../shop/supplies';

export const MERIT = 232801;
export const WAR_TOKEN = 232802;
const MATCH_FLAG = 232803;

/** For so much energy that is spent, the attributes lose so many hundredths of a percent. */
export const DECAY = { energy: 5, loss: 100 };

/**
 * The drop is put together from DECAY, so the table and code that uses DECAY agree: '5,100' means
 * that 5 energy cost 1 percent.
 */
export const warBase = {
  levelCondition: 19,
  numCondition: 1,
  skipFight: 3,
  autoFight: 100,
  attdDrop: `${DECAY.energy},${DECAY.loss}`,
  props: MATCH_FLAG,
  attackReward: `${MERIT},40`,
  mapId: 120003,
  victoryNum: 3,
};

export const BONUSES = [
  { id: 1, price: 0, attUp: 500 },
  { id: 2, price: 50, attUp: 1500 },
  { id: 3, price: 200, attUp: 3000 },
];

/** From which attack on one from the records takes how many tokens. */
export const ATTACK_COSTS = [
  { attackNum: '1,2', attackCos: `${WAR_TOKEN},1` },
  { attackNum: '3,99', attackCos: `${WAR_TOKEN},2` },
];

/**
 * Shares fall from 5 to 1 down the bands, and the amounts follow: first place gets 1000 merit,
 * places 11 to 100 get 200. The order matters, because the reward lookup takes the first band that
 * fits.
 */
export const RANK_REWARDS = ['1', '2', '3', '4,10', '11,100'].map((ranking, index) => {
  const share = 5 - index;
  const prop = [
    `${MERIT},${200 * share}`,
    `240004,${100 * share}`,
    `230102,${40 * share}`,
    `230103,${2 * share}`,
    `230202,${share}`,
  ];
  return {
    ranking,
    prop: prop.slice(0, Math.max(share, 3)).join('|'),
    prop2: `240008,${300 * share}|${MERIT},${100 * share}`,
    openDay: '1,9999',
  };
});

/**
 * The kind tells what rmb means: diamonds for gift 3, money for gifts 4 and 5, and 0 where nothing
 * is paid. The quota is per day, as the pack list marks these gifts as daily.
 */
export const GIFTS = [
  { id: 1, name: '每日军饷', type: GiftKind.FREE, rmb: 0, quota: 1, goods: `${MERIT},20|240002,5000` },
  { id: 2, name: '助威礼包', type: GiftKind.VIDEO, rmb: 0, quota: 2, goods: `${WAR_TOKEN},1|240004,20` },
  { id: 3, name: '征战礼包', type: GiftKind.DIAMONDS, rmb: 200, quota: 3, goods: `${WAR_TOKEN},3|${MERIT},100` },
  { id: 4, name: '先锋礼包', type: GiftKind.MONEY, rmb: 6, quota: 2, goods: `${WAR_TOKEN},5|240004,60|230102,30` },
  { id: 5, name: '统帅礼包', type: GiftKind.MONEY, rmb: 30, quota: 1, goods: `${WAR_TOKEN},20|240004,300|230103,10` },
];

/** What is sold, for how much, in which period how often, and from which earnings on. */
const GOODS = [
  ['240002,5000', 0, 1, 1, 0],
  ['230102,20', 60, 1, 5, 0],
  ['230201,10', 40, 1, 10, 0],
  ['230103,2', 100, 1, 3, 0],
  ['230203,20', 80, 2, 10, 0],
  ['230204,5', 120, 2, 5, 0],
  ['230202,2', 200, 2, 3, 100],
  ['230106,10', 240, 2, 2, 300],
  ['230206,1', 800, 3, 1, 500],
] as const;

const goods = GOODS.map(([props, price, limiteType, limitNum, condParm], index): MallGoods => {
  const pageID = MallConfig.LEGION_FIGHT;
  const terms = { coinType: MoneyType.props, exchange: MERIT, price, limiteType, limitNum };
  // The id follows from the place in GOODS, so a row put in the middle shifts the ids of those
  // after it. Adding at the end keeps them.
  return {
    goodID: 1000 * pageID + index + 1,
    pageID,
    tagID: 1,
    index,
    props,
    ...terms,
    condType: condParm && BY_EARNINGS,
    condParm,
  };
});

const { malConfig, itemGet } = supplies([
  [WAR_TOKEN, 50],
  [MERIT, 2],
]);

/**
 * Only the two MONEY gifts become recharge rows, with the ids 280004 and 280005. Each consumable
 * is laid over MATERIAL, so its own fields win over the shared ones.
 */
export const warTables = {
  legionFightBase: [warBase],
  legionFightRanking: RANK_REWARDS,
  legionFightAttr: BONUSES,
  legionFightCounterattack: ATTACK_COSTS,
  malConfig: [...goods, ...malConfig],
  itemGet,
  allRecharge: GIFTS.filter(({ type }) => type === GiftKind.MONEY).map(({ id, rmb, name }) => ({
    id: 280_000 + id,
    type: RechargeType.LEGION_FIGHT,
    rmb,
    name,
    name0: '帮派战礼包',
  })),
  consumables: [
    {
      id: MERIT,
      name: '乱战功勋',
      icon: 'medal_blood',
      quality: 4,
      describe: '帮派战中立下的功勋，可在功勋商店兑换物资。',
    },
    { id: WAR_TOKEN, name: '征战令', icon: 'war-axe_bronze', quality: 4, describe: '从战报中发起征战或反击时使用。' },
    {
      id: MATCH_FLAG,
      name: '战旗',
      icon: 'flying-flag_cinnabar',
      quality: 3,
      describe: '每次匹配消耗一面，随时间恢复。',
    },
  ].map(item => ({ ...MATERIAL, ...item })),
};

/**
 * The placeholders {0} and {1} stand for a level and a number of members and have to survive any
 * rewording.
 */
export const warTexts = {
  7000101: [
    '1.帮派战分为报名、进攻、领奖三个阶段。',
    '2.进攻期内消耗战旗匹配敌方帮派，逐一挑战其成员。',
    '3.每场战斗消耗精力，生命不会自动恢复；连胜可恢复部分生命。',
    '4.战败、精力耗尽或击败全部对手后，本次进攻结束。',
    '5.击败对手可获得积分与乱战功勋，活动结束时按排名发放奖励。',
  ].join('<br/>'),
  7000109: '帮派中达到{0}级的成员不少于{1}人<br/>即可自动报名',
  7000110: '报名期间礼包暂未开放',
};
