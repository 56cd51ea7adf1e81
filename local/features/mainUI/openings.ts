/*
 * Builds the table that says when each function opens and where its tip flies. The rows are
 * written as short tuples and expanded once, when the module loads. A number as condition becomes
 * a level and a mission key becomes the id of that mission, so the chain of missions can be
 * renumbered without touching this list. Functions that their features switch themselves are
 * appended with a level of 1, which the first level already meets, and with the text shown while
 * they are closed.
 */
import type { OpenFunctionRow } from '#data/progress/openConditions';
import { FunctionConst as F } from '#tables/FunctionConst';
import { type MissionKey, missionId } from '../mission/chain';

/**
 * These two go into the type of a row and decide how its parameter is read: as a level, or as the
 * id of a main mission.
 */
const LEVEL = 1;
const TASK = 2;

/** Where the icon of a tip flies, on a screen of the design's height. */
const STRIP = '210,1090';
/**
 * Shared by functions that open at different moments, so their tips fly to the same spot.
 */
const BAR = '360,220';
/**
 * Places count from 0 at the left, 120 apart: hub(0) is "60,1236" and hub(5) is "660,1236".
 * Several functions may name the same place, as three do with hub(4).
 */
const hub = (place: number) => `${60 + 120 * place},1236`;

/** A function opens with a level, or when a main mission is handed in. Of those that open together one has a tip. */
type Line = [id: number, remarks: string, when: number | MissionKey, effectPos?: string];

/**
 * The third entry is a level if it is a number, otherwise the key of a mission. A row without a
 * fourth entry opens without a tip. When you add one, look for rows with the same condition that
 * have a tip already, even far down the list, because the groups are not sorted by level.
 */
const LINES: readonly Line[] = [
  [F.FUNCTION_EQUIP, '乾坤袋', 1],
  [F.FUNCTION_EMAIL, '邮件', 1],
  [F.FUNCTION_CHECK_INFO, '玩家信息', 1],

  [F.FUNCTION_STONE, '藏兵阁', 'level3', '680,1130'],
  [F.FUNCTION_SEVEN_DAY_LOGIN, '七日签到', 'stone', BAR],
  [F.FUNCTION_NOTICE, '功能预告', 'stone'],
  [F.FUNCTION_HELP, '帮助', 'stone'],
  [F.FUNCTION_STONE_AUTO, '自动', 'dig15', '452,1120'],
  [F.FUNCTION_SHOP, '集市', 'dig30', BAR],
  [F.FUNCTION_SUPER_GIFT, '超值礼包', 'dig30'],
  [F.FUNCTION_RECHARGE, '充值', 'dig30'],
  [F.FUNCTION_RECHARGE_GIFT, '充值豪礼', 'dig30'],
  [F.FUNCTION_RECHARGE_FIRST, '首充', 'shop', BAR],
  [F.FUNCTION_MAO_XIAN, '冒险', 'level8', hub(5)],
  [F.FUNCTION_FIGHT_QUICK, '战斗加速', 'level8'],
  [F.FUNCTION_STAGE, '境界', 'adventure', hub(1)],
  [F.FUNCTION_DAILY_TASK, '日常', 'adventure3', '44,650'],
  [F.FUNCTION_TALENT, '天赋', 'realm', STRIP],
  [F.FUNCTION_HORSE, '坐骑', 'talent', '76,950'],
  [F.FUNCTION_PET, '侠客', 'mount', '644,950'],
  [F.FUNCTION_PET_CALL, '侠客召唤', 'mount'],
  [F.FUNCTION_EQUIP_QUENCH, '淬炼', 'lead', STRIP],
  [F.FUNCTION_YAO_WANG, '挑战群雄', 'quench', hub(3)],
  [F.FUNCTION_DOU_FA, '擂台比武', 'demonKing', hub(4)],
  [F.FUNCTION_FABAO, '神兵', 'duel', STRIP],
  [F.FUNCTION_MI_FA, '武技', 'realm3', STRIP],
  [F.FUNCTION_BAO_JIA, '宝甲', 'level18', STRIP],

  [F.FUNCTION_FABAO_POS2, '神兵位', 80],
  [F.FUNCTION_FABAO_POS3, '第三神兵位', 120],
  [F.FUNCTION_CASTING, '熔铸', 12],
  [F.FUNCTION_PET_CLEAR, '侠客洗炼', 16],
  [F.FUNCTION_DONG_TIAN, '家园', 17, hub(0)],
  [F.FUNCTION_DONG_TIAN_JBP, '聚宝盆', 19],
  [F.FUNCTION_DONG_TIAN_AUTO, '家园管家', 23],
  [F.FUNCTION_HUNTING_MARKET, '猎场集市', 9],
  [F.FUNCTION_LEGION_SHOP, '帮派商店', 12],
  [F.FUNCTION_CANG_BAO_GE, '藏宝阁', 12],
  [F.FUNCTION_WUSHEN, '武神之路', 13, '200,650'],
  [F.FUNCTION_QUNXIANHUI, '群侠会', 19, hub(4)],
  [F.FUNCTION_REALM_BATTLE, '同境争霸', 21, hub(4)],
  [F.FUNCTION_LEGION, '帮派', 12, hub(2)],
  [F.FUNCTION_GONGFA, '功法', 14, STRIP],
  [F.FUNCTION_AN_QI, '暗器', 20, STRIP],
  [F.FUNCTION_RUNE, '符文', 22, STRIP],
  [F.FUNCTION_JUNXIAN, '军衔', 24, STRIP],
  [F.FUNCTION_ZDFS, '飞升', 28, '554,730'],
  [F.FUNCTION_SPECIAL_OFFER_GIFT, '特惠礼包', 10],

  [F.FUNCTION_WELFARE_ACT, '福利', 5],
  [F.FUNCTION_TOAD_BLESS, '金蟾赐福', 5],
  [F.FUNCTION_SHARE, '邀请', 6],
  [F.FUNCTION_OPEN_SERVER_ACTIVITY, '开服活动', 14],
  [F.FUNCTION_OPEN_SERVER_ACTIVITY2, '庆典', 14],
  [F.FUNCTION_KFSD, '开服盛典', 5],
  [F.FUNCTION_XIAN_TU, '仙途', 7, BAR],
  [F.FUNCTION_JSCZ, '每日限购', 7],
  [F.FUNCTION_XXZL_GIFT, '修仙助力', 9],
  [F.FUNCTION_BODHI_SYRUP, '菩提特权', 9],
  [F.FUNCTION_SHENDIAO_OPEN, '神雕赐福', 11],
  [F.FUNCTION_LIMIT_TARGET, '限时目标', 11],
  [F.FUNCTION_QING_LIAN, '青莲剑会', 13],
  [F.FUNCTION_QIAN_LONG_GIFT, '潜龙礼包', 13],
  [F.FUNCTION_YGD, '因果殿', 15, BAR],
  [F.FUNCTION_CYCLE_ACTIVE, '轮回活动', 15],
  [F.FUNCTION_SLZ, '赛龙舟', 17],
  [F.FUNCTION_YHJJ, '英豪集结', 17],
  [F.FUNCTION_LEGION_FIGHT, '帮派战', 19],
  [F.FUNCTION_SHENDIAO_MERGE, '合服赐福', 21],
  [F.FUNCTION_SHENDIAO_CYCLE, '轮回赐福', 21],
  [F.FUNCTION_LUN_DAO, '论道大会', 25],
  [F.FUNCTION_TIAN_DAO, '天道', 29, BAR],
  [F.FUNCTION_BEN_YUAN, '本源试炼', 29],
];

/** Their features open and close these. The row tells the player why one is closed. */
const AT_TIMES: readonly (readonly [id: number, remarks: string, text: string])[] = [
  [F.FUNCTION_PET_BIND, '羁绊', '羁绊暂未开放'],
  [F.FUNCTION_DAILY_ONLINE, '在线奖励', '在线奖励尚不可领取'],
  [F.FUNCTION_LEGION_TRIAL, '帮派试炼', '帮派试炼尚未开启'],
  [F.FUNCTION_LEGION_XIE_LI, '帮派协力', '帮派协力尚未开启'],
  [F.FUNCTION_XIA_KE_GIFT, '侠客礼包', '暂无侠客礼包'],
  [F.FUNCTION_DOU_YIN_FOLLOW_UP, '入口有奖', '暂无入口奖励'],
];

/**
 * The shop's line, for instance, becomes type 2 with the id of mission "dig30", effect 1 and
 * effectPos "360,220". The effect and its position are set together or not at all: spreading an
 * undefined position adds no keys, so such a row has neither.
 */
const byProgress = LINES.map(
  ([id, remarks, when, effectPos]): OpenFunctionRow => ({
    id,
    remarks,
    ...(typeof when === 'number' ? { type: LEVEL, parameter: when } : { type: TASK, parameter: missionId(when) }),
    ...(effectPos && { effect: 1, effectPos }),
  }),
);

/** When a new role gets the buttons and icons of the main screen. */
export const openFunction: OpenFunctionRow[] = [
  ...byProgress,
  ...AT_TIMES.map(([id, remarks, text]) => ({ id, remarks, text, type: LEVEL, parameter: 1 })),
];
