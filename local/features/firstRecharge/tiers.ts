import { itemOf } from '../pets/heroes';

/** The hero of the last tier, and whom he becomes on its second day. */
export const HERO = { before: 104, after: 112 };

export const upgradeItem = {
  id: 243100,
  name: '晋升令',
  quality: 6,
  order: 6,
  icon: 'laurels-trophy_gold',
  type: 20,
  typeDescribe: '侠客',
  parameter: `${HERO.before},${HERO.after}`,
  describe: '顾长风得白无尘真传，晋升为天人侠客。',
};

/** The row of each tier, the words on its page, and what it pays day by day. */
export const TIERS = [
  {
    row: { giftPackId: 9100, order: 1, rmb: 6, propId: 230206, name: '青衫磊落', ext: 3, showResId: '1021000,1' },
    title: '首充豪礼',
    motto: '小试牛刀 仙途无忧',
    merits: '初入仙途\n仙玉三日连领\n玄铁令任你砸\n流云锦相赠',
    days: ['230206,2|240004,60|230102,100', '240004,60|230102,100', '240004,120|230102,100|230103,5|231901,5'],
  },
  {
    row: { giftPackId: 9101, order: 2, rmb: 30, propId: 230204, name: '御风而行', ext: 1, showResId: '1002,2' },
    title: '神骏相随',
    motto: '一骑绝尘 快人一步',
    merits: '坐骑养成\n首日得青鸾\n驭兽鞍管够\n战力飞涨',
    days: ['232422,1|230204,60|240004,300', '230204,60|240004,300', '230204,100|240004,300|230206,6'],
  },
  {
    row: {
      giftPackId: 9102,
      order: 3,
      rmb: 98,
      propId: 230103,
      name: '一念无尘',
      videoResId: 1,
      unlock: 9101,
      showResId: '1,3',
    },
    title: '绝世侠客',
    motto: '首日结识 次日晋升',
    merits: '绝世剑客\n首日得顾长风\n次日晋升天人\n一剑定乾坤',
    days: [
      `${itemOf(HERO.before)},1|240004,980|230203,200`,
      `${upgradeItem.id},1|230203,200`,
      '230103,30|240004,980|230205,20',
    ],
  },
];
