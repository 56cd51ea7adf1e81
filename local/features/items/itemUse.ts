import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';

const places = {
  stone: { text: '升级神石', window: FunctionUIConst.UI_STONE_LEVEL, funcId: FunctionConst.FUNCTION_STONE },
  shop: { text: '集市购买', window: FunctionUIConst.UI_SHOP, funcId: FunctionConst.FUNCTION_SHOP },
  adventure: { text: '冒险关卡', window: FunctionUIConst.UI_MAO_XIAN, funcId: FunctionConst.FUNCTION_MAO_XIAN },
  duel: { text: '擂台胜出', window: FunctionUIConst.UI_DOU_FA, funcId: FunctionConst.FUNCTION_DOU_FA },
  guild: { text: '帮派任务', window: FunctionUIConst.UI_LEGION_MAIN, funcId: FunctionConst.FUNCTION_LEGION },
  guildShop: { text: '帮派商店', window: FunctionUIConst.UI_LEGION_SHOP, funcId: FunctionConst.FUNCTION_LEGION_SHOP },
  topUp: { text: '充值获得', window: FunctionUIConst.UI_RECHARGE, funcId: FunctionConst.FUNCTION_RECHARGE },
};

/** Where items come from; the best place first. */
const sources: Readonly<Record<number, readonly (keyof typeof places)[]>> = {
  230102: ['shop', 'stone'],
  230103: ['shop', 'adventure'],
  230110: ['guildShop'],
  230201: ['adventure'],
  230202: ['adventure', 'shop'],
  230206: ['shop'],
  231901: ['shop'],
  240002: ['adventure', 'stone'],
  240003: ['topUp'],
  240004: ['adventure'],
  240008: ['guild'],
  240009: ['duel'],
};
export const itemGet = Object.entries(sources)
  .flatMap(([id, names]) => names.map((name, index) => ({ id: Number(id), recommend: index ? 0 : 1, ...places[name] })))
  .map(({ window, ...row }, index) => {
    return { uId: index + 1, order: index, ...row, text2: '前往', boundary: `2_${window}`, notOpen: '尚未开启' };
  });

/** Each cast makes one of the next better thing. */
export const compose = [
  { id: 1, targetId: 40002, compoundProps: '40001,5', probability: 10000, failCos: 0 },
  { id: 2, targetId: 40003, compoundProps: '40002,5', probability: 9000, failCos: 2000 },
  { id: 3, targetId: 40004, compoundProps: '40003,5', probability: 8000, failCos: 4000 },
  { id: 4, targetId: 230202, compoundProps: '230201,3', probability: 6000, failCos: 5000 },
  { id: 5, targetId: 230301, compoundProps: '230300,10', probability: 10000, failCos: 0 },
  { id: 6, targetId: 230302, compoundProps: '230301,6', probability: 7000, failCos: 3000 },
  { id: 7, targetId: 40005, compoundProps: '40004,5', probability: 6500, failCos: 4000 },
  { id: 8, targetId: 40006, compoundProps: '40005,5', probability: 5000, failCos: 6000 },
  { id: 9, targetId: 230402, compoundProps: '230401,20', probability: 3000, failCos: 5000 },
].map(row => ({ sort: 100 - row.id, ...row }));

/** Closed cells of a container; the later ones take more keys. */
function closedCells(first: number, last: number) {
  return Array.from({ length: last - first + 1 }, (_, index) => {
    return { gridId: first + index, confidence: `41035,${1 + Math.floor(index / 10)}` };
  });
}

export const unlockbackpack = closedCells(101, 200);
export const unlockwarehouse = closedCells(31, 120);
