import type { Material } from '#local/art/materials';
import type { FunctionIcon } from '#local/Feature';
import { FunctionConst as F } from '#tables/FunctionConst';

type Line = [id: number, windID: number, text: string, shape: string, material: Material, more?: Partial<FunctionIcon>];

/** A third row would hide the hero, so two icons hold others. The client opens them with the first of these. */
export const GIFTS = F.FUNCTION_FU_LI_HALL;
export const MORE = F.FUNCTION_ACTIVITY;
const folded = { folded: true };
const underGifts = { parentIcon: GIFTS };
const underMore = { parentIcon: MORE };

const LINES: readonly Line[] = [
  [F.FUNCTION_SHOP, 7011101, '集市', 'shop', 'amber', folded],
  [F.FUNCTION_RECHARGE_GIFT, 7070001, '充值豪礼', 'ingot', 'gold', folded],
  [F.FUNCTION_RECHARGE_FIRST, 7071101, '首充', 'present', 'cinnabar', { ...folded, effectStatus: 1 }],
  [F.FUNCTION_SEVEN_DAY_LOGIN, 7080101, '七日签到', 'calendar', 'jade', folded],
  [F.FUNCTION_NOTICE, 7010001, '功能预告', 'crystal-ball', 'amethyst'],
  [F.FUNCTION_WELFARE_ACT, 70719, '福利', 'frog', 'gold'],
  [F.FUNCTION_KFSD, 7000001, '开服盛典', 'lantern', 'cinnabar'],
  [F.FUNCTION_XIAN_TU, 7071001, '仙途', 'mountain-road', 'jade'],
  [F.FUNCTION_LIMIT_TARGET, 7072201, '限时目标', 'hourglass', 'amber'],
  [F.FUNCTION_QING_LIAN, 7071201, '青莲剑会', 'lotus', 'water', underGifts],
  [F.FUNCTION_YGD, 7071401, '因果殿', 'yin-yang', 'silver', underGifts],
  [F.FUNCTION_LEGION_FIGHT, 7000101, '帮派战', 'banner', 'blood'],
  [F.FUNCTION_CYCLE_ACTIVE, 70004, '轮回活动', 'ouroboros', 'thunder', underMore],
  [F.FUNCTION_SLZ, 7000501, '赛龙舟', 'drakkar', 'flame', underMore],
  [F.FUNCTION_YHJJ, 7000701, '英豪集结', 'swords-emblem', 'steel', underMore],
  [F.FUNCTION_SHENDIAO_OPEN, 7000901, '神雕赐福', 'eagle-emblem', 'gold', underMore],
  [GIFTS, 0, '礼包', 'peach', 'blossom'],
  [F.FUNCTION_QIAN_LONG_GIFT, 7072901, '潜龙礼包', 'dragon-head', 'jade', underGifts],
  [F.FUNCTION_BODHI_SYRUP, 7072101, '菩提特权', 'gourd', 'leaf', underGifts],
  [F.FUNCTION_JSCZ, 7071501, '每日限购', 'swap-bag', 'cinnabar', underGifts],
  [F.FUNCTION_XXZL_GIFT, 7071601, '修仙助力', 'pill', 'flame', underGifts],
  [F.FUNCTION_SHARE, 70718, '邀请', 'dove', 'frost', underMore],
  [MORE, 0, '更多', 'handheld-fan', 'paper'],
  [F.FUNCTION_TIAN_DAO, 7021301, '天道', 'sun', 'light', underMore],
  [F.FUNCTION_BEN_YUAN, 7050602, '本源试炼', 'vortex', 'water', underMore],
  [F.FUNCTION_LUN_DAO, 7000201, '论道大会', 'laurels-trophy', 'gold', underMore],
  [F.FUNCTION_OPEN_SERVER_ACTIVITY, 12, '开服活动', 'firework-rocket', 'cinnabar', underMore],
  [F.FUNCTION_OPEN_SERVER_ACTIVITY2, 70702601, '庆典', 'drum', 'blood', underMore],
  [F.FUNCTION_SHENDIAO_MERGE, 7001001, '合服赐福', 'eagle-head', 'amber', underMore],
  [F.FUNCTION_SHENDIAO_CYCLE, 7001101, '轮回赐福', 'feather', 'frost', underMore],
  [F.FUNCTION_DOU_YIN_FOLLOW_UP, 7090001, '入口有奖', 'ringing-bell', 'bronze', underMore],
  [F.FUNCTION_HUNTING_PVP, 7060602, '猎物图鉴', 'open-book', 'paper', underMore],
  [F.FUNCTION_HELP, 7015101, '帮助', 'scroll', 'indigo', underMore],
  [F.FUNCTION_DYNAMIC_ICON, 0, '平台活动', 'kite', 'blossom'],
];

/** The bar, in its order. */
export const icons = LINES.map(
  ([id, windID, text, shape, material, more], index): FunctionIcon => ({
    id,
    windID,
    text,
    number: index + 1,
    picture: { shape, material },
    ...more,
  }),
);
