/*
 * Turns one list of entries into table rows, banner pictures and red nodes. The position in the
 * list numbers all three, so an entry put in the middle shifts the uid, picture name and node id
 * of those after it.
 */
import type { FrameRequest } from '#local/art/request';
import type { RedNode } from '#local/Feature';
import { FunctionConst as F } from '#tables/FunctionConst';
import { banner } from './banner';

const GIFT = 1;
const FUND = 2;

const entries = [
  [GIFT, F.FUNCTION_RECHARGE, '仙玉充值\n首次充值可得双倍', 'heaven', 'dawn'],
  [GIFT, F.FUNCTION_OPTIONAL_GIFT, '自选礼包\n所需之物随心挑选', 'blossoms', 'day'],
  [GIFT, F.FUNCTION_SUPER_GIFT, '超值礼包\n每日都有新的惊喜', 'temple', 'dusk'],
  [GIFT, F.FUNCTION_PRIVILEGE_CARD, '特权卡\n尊享特权，日日有礼', 'stars', 'night'],
  [FUND, F.FUNCTION_LEVEL_FUND, '等级基金\n等级越高，返利越多', 'peaks', 'dawn'],
  [FUND, F.FUNCTION_MAOXIAN_FUND, '冒险基金\n闯关领取丰厚返利', 'forest', 'day'],
  [FUND, F.FUNCTION_GOD_STONE_FUND, '藏兵阁基金\n升阶即有回报', 'forge', 'night'],
  [FUND, F.FUNCTION_XIANGMOTA_FUND, '降魔塔基金\n层层登高，层层有赏', 'battlefield', 'dusk'],
  [FUND, F.FUNCTION_TIAN_DAO_FUND, '天道基金\n参悟天道，厚积薄发', 'heaven', 'night'],
  [FUND, F.FUNCTION_TALENT_INVEST, '天赋基金\n天赋初开，好礼相随', 'lake', 'dawn'],
  [FUND, F.FUNCTION_GONG_FA_INVEST, '功法基金\n勤修功法，自有所得', 'snow', 'day'],
  [FUND, F.FUNCTION_MINING_SITE_INVEST, '矿场基金\n深入矿脉，满载而归', 'cave', 'night'],
] as const;

export const haoLiTag = entries.map(([type, jump], place) => ({ type, jump, uid: place + 1 }));

/**
 * Here place is the scenery named in the entry, and index is the position. In the other two maps
 * place is the position.
 */
export const entryPictures = entries.map(([, , text, place, time], index): FrameRequest => {
  return { name: `res/ui/rechargeGift/${index + 1}.png`, width: 590, height: 174, text, place, time, paint: banner };
});

/** The features light them, or hang their own below. */
export const entryNodes = entries.map(([type], place): RedNode => {
  // Gifts at positions 0 to 3 get 140000 to 140003, and funds at 4 to 11 get 140005 to 140012. A
  // fund's id is one higher than its position suggests, so 140004 stays unused.
  return type === GIFT ? { id: 140000 + place, parent: 1400 } : { id: 140001 + place, parent: 1405 };
});
