import type { OpenFunctionRow } from '#data/progress/openConditions';
import { FunctionConst as F } from '#tables/FunctionConst';

const LEVEL = 1;
const TASK = 2;

/** Where the icon of a tip flies, on a screen of the design's height. */
const STRIP = '210,1090';
const BAR = '360,220';
const hub = (place: number) => `${60 + 120 * place},1236`;

type Line = [id: number, remarks: string, type: number, parameter: number, effectPos?: string];

const LINES: readonly Line[] = [
  [F.FUNCTION_STONE_AUTO, '自动', TASK, 1002, '452,1120'],
  [F.FUNCTION_DOU_FA, '斗法', TASK, 1003, hub(4)],
  [F.FUNCTION_PET, '侠客', TASK, 1004, '644,950'],
  [F.FUNCTION_EQUIP_QUENCH, '淬炼', TASK, 1005, STRIP],
  [F.FUNCTION_HORSE, '坐骑', TASK, 1006, '76,950'],
  [F.FUNCTION_YAO_WANG, '妖王', TASK, 1007, hub(3)],
  [F.FUNCTION_MAO_XIAN, '冒险', TASK, 1008, hub(5)],
  [F.FUNCTION_DAILY_TASK, '日常', LEVEL, 4, '44,650'],
  [F.FUNCTION_TALENT, '天赋', LEVEL, 6, STRIP],
  [F.FUNCTION_WUSHEN, '武神之路', LEVEL, 8, '200,650'],
  [F.FUNCTION_FABAO, '法宝', LEVEL, 10, STRIP],
  [F.FUNCTION_QUNXIANHUI, '群侠会', LEVEL, 11, hub(4)],
  [F.FUNCTION_REALM_BATTLE, '同境争霸', LEVEL, 21, hub(4)],
  [F.FUNCTION_LEGION, '帮派', LEVEL, 12, hub(2)],
  [F.FUNCTION_GONGFA, '功法', LEVEL, 14, STRIP],
  [F.FUNCTION_MI_FA, '武技', LEVEL, 16, STRIP],
  [F.FUNCTION_BAO_JIA, '宝甲', LEVEL, 18, STRIP],
  [F.FUNCTION_AN_QI, '暗器', LEVEL, 20, STRIP],
  [F.FUNCTION_RUNE, '符文', LEVEL, 22, STRIP],
  [F.FUNCTION_JUNXIAN, '军衔', LEVEL, 24, STRIP],
  [F.FUNCTION_JUN_ZHUANG, '军装', LEVEL, 26],
  [F.FUNCTION_ZDFS, '飞升', LEVEL, 28, '554,730'],
  [F.FUNCTION_SPECIAL_OFFER_GIFT, '特惠礼包', LEVEL, 10],

  [F.FUNCTION_SHOP, '坊市', LEVEL, 3, BAR],
  [F.FUNCTION_WELFARE_ACT, '福利', LEVEL, 5],
  [F.FUNCTION_KFSD, '开服盛典', LEVEL, 5],
  [F.FUNCTION_XIAN_TU, '仙途', LEVEL, 7, BAR],
  [F.FUNCTION_JSCZ, '每日限购', LEVEL, 7],
  [F.FUNCTION_XXZL_GIFT, '修仙助力', LEVEL, 9],
  [F.FUNCTION_BODHI_SYRUP, '菩提特权', LEVEL, 9],
  [F.FUNCTION_SHENDIAO_OPEN, '神雕赐福', LEVEL, 11],
  [F.FUNCTION_LIMIT_TARGET, '限时目标', LEVEL, 11],
  [F.FUNCTION_QING_LIAN, '青莲剑会', LEVEL, 13],
  [F.FUNCTION_QIAN_LONG_GIFT, '潜龙礼包', LEVEL, 13],
  [F.FUNCTION_YGD, '因果殿', LEVEL, 15, BAR],
  [F.FUNCTION_CYCLE_ACTIVE, '轮回活动', LEVEL, 15],
  [F.FUNCTION_SLZ, '赛龙舟', LEVEL, 17],
  [F.FUNCTION_YHJJ, '英豪集结', LEVEL, 17],
  [F.FUNCTION_LEGION_FIGHT, '帮派战', LEVEL, 19],
  [F.FUNCTION_SHENDIAO_MERGE, '合服赐福', LEVEL, 21],
  [F.FUNCTION_SHENDIAO_CYCLE, '轮回赐福', LEVEL, 21],
  [F.FUNCTION_LUN_DAO, '论道大会', LEVEL, 25],
  [F.FUNCTION_TIAN_DAO, '天道', LEVEL, 29, BAR],
  [F.FUNCTION_BEN_YUAN, '本源试炼', LEVEL, 29],
];

/** When a new role gets the buttons and icons of the main screen. */
export const openFunction = LINES.map(
  ([id, remarks, type, parameter, effectPos]): OpenFunctionRow => ({
    id,
    remarks,
    type,
    parameter,
    ...(effectPos && { effect: 1, effectPos }),
  }),
);
