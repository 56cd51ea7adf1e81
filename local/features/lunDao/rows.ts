/*
 * Builds the tournament's configuration rows from a few constants, some of which the server code
 * also imports. Prices, field sizes, group stages and phase days are written once and turned into
 * the joined strings of the tables, so what the client reads and what the answers enforce stay
 * equal. Rewards are texts of the form `id,count`, joined by `|`.
 */
import { MallConfig } from '#data/bag/MallConfig';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { COIN, JADE, shopPage, wonAt } from '../contest/goods';
import { MATERIAL } from '../items/consumables';

const FIGHT = 233004;
const BET_COIN = 233005;
export const PRIZE = 233006;
export const COINS_AT_A_TIME = 20;
export const REFRESH_PRICES = [10, 20, 30];
/**
 * Entrants per stage. Groups of eight send one winner on, so 512 give 64 groups and thus the 64 of
 * the next stage, which give the last 8.
 */
export const FIELDS = [512, 64, 8];
/**
 * First and last day of each phase, in the order of the values of `Phase`; phases may share a day.
 */
const PHASE_DAYS = ['1,1', '1,1', '2,2', '2,3', '4,7'];
/**
 * `parseInt` stops at the comma, so '2,3' gives 2 and the list becomes 1, 1, 2, 2, 4.
 */
export const FIRST_DAYS = PHASE_DAYS.map(days => Number.parseInt(days, 10));
const ALWAYS = '1,9999';

/** The groups of realms, by their stages. */
export const GROUPS = [
  { zuText: '筑基组', stages: [1, 2, 3, 4, 5, 6] },
  { zuText: '金丹组', stages: [7, 8, 9, 10, 11, 12] },
];

export const base = {
  payResetNum: REFRESH_PRICES.map((price, index) => `${index + 1},${price}`).join('|'),
  jingCaiProps: `${BET_COIN},${COINS_AT_A_TIME}`,
  jingCaiRewProps: PRIZE,
  actStage: PHASE_DAYS.join('|'),
  pkNumPrice: 30,
  pkNumProps: FIGHT,
  freePkNum: 5,
  freeResetNum: 2,
};

/**
 * The position sets id and threshold: the first needs 150, the sixth 900.
 */
export const lunDaoScoreRew = [
  `${COIN},10000`,
  `${PRIZE},50`,
  '230103,3',
  `${JADE},50`,
  `${PRIZE},150`,
  `${JADE},200`,
].map((scoreRew, index) => ({ id: index + 1, openDay: ALWAYS, score: 150 * (index + 1), scoreRew }));

/**
 * Score ranges, then places, both from best to worst. The order matters, since the position
 * decides the worth and the type.
 */
const BANDS = [
  ['1500,99999', '1200,1499', '900,1199', '600,899', '300,599', '100,299', '0,99'],
  ['1,1', '2,2', '3,4', '5,8', '9,16', '17,64', '65,512'],
];

export const lunDaoRankingRew = GROUPS.flatMap(({ stages }, group) =>
  BANDS.flatMap((bands, type) =>
    bands.map((rankingParm, band) => {
      // The best of seven bands counts 7, the last 1. For the second group and the second type the
      // best is worth 7 * 2 * 2 = 28, which pays 1400 `PRIZE`.
      const worth = (bands.length - band) * (group + 1) * (type + 1);
      const rankingRew = `${PRIZE},${50 * worth}|${JADE},${30 * worth}|${COIN},${5000 * worth}`;
      return { rankingType: type + 1, openDay: ALWAYS, grade: stages.join(), rankingParm, rankingRew };
    }),
  ),
);

export const tables = {
  lunDaoBase: [base],
  lunDaoScoreRew,
  lunDaoRankingRew,
  lunDaoGrade: GROUPS.map(({ zuText, stages }, group) => {
    return {
      openDay: ALWAYS,
      grade: stages.join(),
      zuText,
      rew: `${PRIZE},${600 * (group + 1)}|${JADE},${360 * (group + 1)}|230103,20|${COIN},100000`,
    };
  }),
  lunDaoUpgradeCond: [
    { bianFaPeople: '0,511', lunDaoPeople1: 128, lunDaoPeople2: 16, lunDaoPeople3: 8 },
    { bianFaPeople: '512,99999', lunDaoPeople1: FIELDS[0], lunDaoPeople2: FIELDS[1], lunDaoPeople3: FIELDS[2] },
  ],
  consumables: [
    { id: FIGHT, name: '辩法帖', icon: 'scroll-unfurled_indigo', quality: 4, describe: '论道大会上辩法一场。' },
    {
      id: BET_COIN,
      name: '竞猜币',
      icon: 'two-coins_cinnabar',
      quality: 3,
      describe: '为论道的修士下注，本场结束后清零。',
    },
    { id: PRIZE, name: '论道玉', icon: 'yin-yang_jade', quality: 5, describe: '论道大会所得，可在论道商店换取物资。' },
  ].map(item => ({ ...MATERIAL, ...item })),
  itemGet: [wonAt(PRIZE, '论道大会', FunctionUIConst.UI_LUN_DAO)],
  malConfig: shopPage(MallConfig.LUNDAO, PRIZE, [
    ['230102,20', 40, 5],
    ['230103,2', 60, 5],
    ['230201,10', 50, 10],
    ['230202,2', 80, 5],
    ['230205,5', 100, 3],
    [`${COIN},50000`, 30, 10],
    ['40003,1', 150, 2, 300],
    ['230206,1', 200, 2, 600],
    ['40004,1', 400, 1, 1500],
  ]),
};
