import { FunctionUIConst } from '#tables/FunctionUIConst';

/** Items that serve a feature: 250001 and on. */
export const functionalItem = [
  {
    id: 250001,
    name: '洞府请柬',
    icon: 'wax-seal_cinnabar',
    quality: 4,
    type: 1,
    typeDescribe: '请柬',
    link: `${FunctionUIConst.UI_SHOP}`,
    describe: '洞府主人遣鹤送来的请柬，墨香犹在。',
  },
  {
    id: 250002,
    name: '玄水符文',
    icon: 'rune-stone_water',
    quality: 5,
    type: 6,
    typeDescribe: '符文',
    parameter: '1,1',
    describe: '水行之力凝成的符文，触手生凉。',
  },
].map(row => ({ order: row.quality, ...row }));

/** The kinds of virtual items that the client tells apart. */
const Virtual = { plain: 1, money: 2 };

/** What is shown as an item but never lies in the bag. The ids of currencies are fixed. */
export const virtualItem = [
  {
    id: 240001,
    name: '修为',
    icon: 'meditation_frost',
    quality: 2,
    type: Virtual.plain,
    describe: '积攒足够的修为便可提升等级。',
  },
  { id: 240002, name: '铜钱', icon: 'coin_gold', quality: 2, type: Virtual.money, describe: '修真界通行的钱币。' },
  { id: 240003, name: '仙玉', icon: 'crystal_jade', quality: 5, type: Virtual.money, describe: '蕴含精纯灵气的美玉。' },
  {
    id: 240004,
    name: '绑定仙玉',
    icon: 'emerald_water',
    quality: 4,
    type: Virtual.money,
    describe: '已经认主的仙玉，不可交易。',
  },
  {
    id: 240005,
    name: '群仙帖',
    icon: 'scroll_indigo',
    quality: 4,
    type: Virtual.plain,
    describe: '群仙会上的挑战次数。',
  },
  {
    id: 240006,
    name: '气血',
    icon: 'heart-drop_blood',
    quality: 4,
    type: Virtual.plain,
    describe: '淬炼体魄所得，可激发天赋。',
  },
  {
    id: 240008,
    name: '帮派贡献',
    icon: 'shaking-hands_jade',
    quality: 3,
    type: Virtual.money,
    describe: '为帮派出力所得，可在帮派商店兑换。',
  },
  {
    id: 240009,
    name: '荣誉',
    icon: 'laurels-trophy_gold',
    quality: 3,
    type: Virtual.money,
    describe: '比武胜出所得，可在荣誉商店兑换。',
  },
].map(row => ({ typeDescribe: '货币', order: row.quality, ...row }));

/** Bags that hold other items: 260001 and on. */
export const gift = [
  { id: 260001, name: '初入仙门礼包', icon: 'knapsack_amber', quality: 3, describe: '宗门赠予新弟子的入门之礼。' },
  { id: 260002, name: '筑基贺礼', icon: 'present_cinnabar', quality: 5, describe: '同门为贺筑基所备的厚礼。' },
  {
    id: 260003,
    name: '洞天秘藏',
    icon: 'crystal-shrine_amethyst',
    quality: 7,
    money: 4,
    moneyNumber: 100,
    describe: '封印已久的秘藏，隐隐透出紫光。',
  },
  {
    id: 260004,
    name: '秘境宝箱',
    icon: 'chest_indigo',
    quality: 4,
    random: 1,
    describe: '从秘境中带出的宝箱，箱面满是苔痕。',
  },
].map(row => ({ type: 2, typeDescribe: '礼包', batch: 1, order: row.quality, ...row }));

const content = (packageId: number, id: number, number: number, occupation = 0) => {
  return { packageId, id, number, occupation, sex: 0, binding: 1 };
};

/** What gift bags hold; some of it only for one job. */
export const giftData = [
  content(260001, 240002, 10000),
  content(260001, 40001, 10),
  content(260001, 10112, 1, 1),
  content(260001, 10122, 1, 2),
  content(260001, 10132, 1, 3),
  content(260002, 240004, 200),
  content(260002, 230102, 30),
  content(260002, 40004, 3),
  content(260003, 230401, 1),
  content(260003, 230202, 20),
  content(260003, 42003, 2),
  content(260004, 240002, 50000),
  content(260004, 40003, 3),
  content(260004, 230102, 5),
  content(260004, 230201, 2),
];
