import { RechargeType } from '#tables/Enumerations';

const PRICES = [6, 12, 30, 68, 98, 128, 198, 328, 648];
const HEAPS = ['一撮', '一捧', '一袋', '一匣', '一箱', '一担', '一车', '一窟', '一山'];
const DIAMONDS_PER_YUAN = 10;
/** Vouchers are sold where an offer costs a hundredth of its price. */
const VOUCHERS_PER_YUAN = 100;

export const diamondProducts = PRICES.map((rmb, index) => ({
  id: 200001 + index,
  name: `${HEAPS[index]}仙玉`,
  rmb,
  gold: rmb * DIAMONDS_PER_YUAN,
}));

/** The first purchase of each adds diamonds. */
export const voucherProducts = [1, 6, 12, 30, 68, 128, 198, 328, 648].map((rmb, index) => ({
  id: 200101 + index,
  name: '代金券',
  rmb,
  gold: rmb * VOUCHERS_PER_YUAN,
  extGold: rmb * DIAMONDS_PER_YUAN,
}));

export const allRecharge = [
  ...diamondProducts.map(({ id, name, rmb }) => ({ id, name, rmb, type: RechargeType.FILL, name0: '仙玉' })),
  ...voucherProducts.map(({ id, name, rmb }) => ({ id, name, rmb, type: RechargeType.DAIBI, name0: '代金券' })),
];
