/*
 * Holds the fixed numbers of the hunt: the prey, the points where they stand, the grounds and the
 * treasure shop. Many cells are strings of pairs, split by commas and bars, which the game reads
 * back when it draws prey and rolls drops. Ids are mostly list positions plus one, so the order of
 * a list carries meaning. The shop's pages and goods come from one list, which ties each good to
 * its page by tagID.
 */
import { MallConfig, type MallGoods } from '#data/bag/MallConfig';
import { MoneyType } from '#data/bag/MoneyType';
import { MATERIAL } from '../items/consumables';

export const FUR = 230216;
export const MEAT = 232902;
export const HORN = 232903;
const TALLY = 232001;

/**
 * The rates here are shares of WHOLE and work only with the privilege card: animalWeightShow
 * raises the weight of prey from quality 4 on, and rewUp raises the meat that is dropped.
 */
export const huntingBase = {
  rewShow: `${FUR},1|${MEAT},1|${TALLY},1|230204,1`,
  shootCD: 350,
  addNum: HORN,
  rewUp: 10_000,
  animalWeightShow: 5000,
};

/** From the most common to the rarest. */
export const huntingAnimal = [
  { attackNum: 1, time: '3,5', endRew: `${MEAT}`, endRewBaseNum: '1,2' },
  { attackNum: 2, time: '4,6', endRew: `${MEAT},${TALLY}`, endRewBaseNum: '2,3|1' },
  { attackNum: 3, time: '4,6', endRew: `${MEAT},${TALLY}`, endRewBaseNum: '3,5|2,3' },
  { attackNum: 4, time: '4,6', endRew: `${MEAT},${TALLY},230204`, endRewBaseNum: '5,8|4,6|1' },
  { attackNum: 6, time: '4,5', endRew: `${MEAT},${TALLY},230204`, endRewBaseNum: '8,12|8,10|2,3' },
].map((kind, place) => ({
  id: place + 1,
  quality: place + 1,
  animalResId: place + 1,
  rew: place ? `${FUR},${place}` : '',
  ...kind,
}));

/** Four rows, larger towards the front. */
export const huntingBaseXy = (
  [
    [385, 6500, [110, 300, 490]],
    [470, 7800, [85, 225, 385, 525]],
    [570, 9000, [115, 305, 490]],
    [680, 10_500, [125, 480]],
  ] as const
).flatMap(([y, animalRes, across], row) =>
  across.map((x, place) => ({ uId: 10 * (row + 1) + place, xy: `${x},${y}`, animalRes })),
);

/**
 * Keep the grounds in rising order of grade and the first at the lowest: the ground due is the
 * last one whose grade the role has reached, and a barrierId is looked up as position plus one.
 * The weights are pairs of quality and weight, and add up to 10,000 in each row. In rewUp the
 * tallies gain half a piece per ground, and the sum is rounded up: on the second ground a roll of
 * 2 gives 2.5, so 3.
 */
export const huntingGameLevels = [
  { sceneId: 1, grade: 1, animalWeightShow: '1,4500|2,3000|3,1500|4,700|5,300' },
  { sceneId: 2, grade: 4, animalWeightShow: '1,3500|2,3000|3,2000|4,1000|5,500' },
  { sceneId: 1, grade: 7, animalWeightShow: '1,3000|2,2500|3,2200|4,1500|5,800' },
  { sceneId: 2, grade: 10, animalWeightShow: '1,2000|2,2500|3,2500|4,1800|5,1200' },
].map((ground, place) => ({
  barrierId: place + 1,
  condition: 30,
  rewUp: `${MEAT},${place}|${TALLY},${place / 2}`,
  cleanUseUp: '1,0|2,0|3,20|4,50',
  extraCleanUseUp: '5,50|6,80',
  ...ground,
}));

export const consumables = [
  { id: FUR, name: '皮毛', icon: 'animal-hide_amber', quality: 4, describe: '狩猎所得，可向老猎户换取秘宝。' },
  { id: MEAT, name: '兽肉', icon: 'meat_cinnabar', quality: 2, describe: '狩猎所得，老猎户也肯收。' },
  { id: HORN, name: '狩猎号角', icon: 'hunting-horn_bone', quality: 4, describe: '使用后增加一次狩猎次数。' },
].map(item => ({ ...MATERIAL, ...item }));

/** The pages of the treasure shop, each with the ground that opens it, what it takes, and its goods. */
const PAGES = [
  {
    tagName: '猎户珍藏',
    condParm: 1,
    exchange: FUR,
    goods: '230102,20|230103,2|230106,10|230204,5|230205,5|230201,10',
  },
  {
    tagName: '以肉易物',
    condParm: 1,
    exchange: MEAT,
    goods: `240002,5000|230203,10|230300,5|${TALLY},20|40002,5|${HORN},1`,
  },
  { tagName: '山林奇珍', condParm: 3, exchange: FUR, goods: '230202,5|230301,3|40004,2|230103,5|230205,15|230206,1' },
  { tagName: '祖传秘宝', condParm: 4, exchange: FUR, goods: '40005,1|230302,1|230401,1' },
];

export const mallPage = PAGES.map(({ tagName, condParm }, place) => ({
  pageID: MallConfig.MI_BAO,
  tagID: place + 1,
  pageName: '秘宝商店',
  tagName,
  condParm,
}));

/**
 * The third good of the second page gets goodID 9000 + 10 + 2 + 1 = 9013 and price (10 + 10) * 2 =
 * 40, paid in that page's exchange item. Ids leave room for ten goods a page; an eleventh would
 * take the first id of the next page.
 */
export const malConfig = PAGES.flatMap(({ exchange, goods }, page) =>
  goods.split('|').map(
    (props, index): MallGoods => ({
      goodID: 9000 + 10 * page + index + 1,
      pageID: MallConfig.MI_BAO,
      tagID: page + 1,
      index,
      props,
      coinType: MoneyType.props,
      exchange,
      price: (10 + 5 * index) * (page + 1),
      limiteType: 1,
      limitNum: 3,
    }),
  ),
);
