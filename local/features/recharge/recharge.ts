/*
 * Sells diamonds and vouchers through one shared offer and adds a bonus to the first purchase of
 * each product. A set of bought ids in the player's store decides the bonus. Both the window's
 * list and the grant read it through productsOf, so the bonus shown is the bonus given. A grant
 * works out its amounts first, then records the id, then sends the product's new row.
 */
import type { Feature } from '#local/Feature';
import type { Kinds } from '#local/Kinds';
import type { Player } from '#local/Player';
import { rechargeOf, sell } from '#local/purchases';
import { ClientConst } from '#tables/ClientConst';
import { RechargeType } from '#tables/Enumerations';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { pictures } from './pictures';
import { allRecharge, diamondProducts, voucherProducts } from './products';

const { FILL, DAIBI } = RechargeType;

/**
 * One set serves both kinds, which works because their ids don't overlap: diamonds start at 200001
 * and vouchers at 200101.
 */
const boughtOf = (player: Player) => player.store.part('topUps', () => new Set<number>());

/** The products as the window lists them: with what a first purchase would add. */
function productsOf(player: Player, type: number) {
  const isFirst = (id: number) => !boughtOf(player).has(id);
  // In these rows type is not the recharge type but a flag: 1 while the first purchase still
  // doubles the diamonds, 0 afterwards.
  if (type === FILL) return diamondProducts.map(row => ({ ...row, type: Number(isFirst(row.id)), extGold: 0 }));
  // This relies on refuse not returning, since an unknown type would otherwise fall through to the
  // vouchers.
  if (type !== DAIBI) player.refuse('商品不存在');
  return voucherProducts.map(row => ({ ...row, type: 0, extGold: isFirst(row.id) ? row.extGold : 0 }));
}

const productOf = (player: Player, type: number, id: number) =>
  productsOf(player, type).find(product => product.id === id) ?? player.refuse('商品不存在');

const topUp: Kinds['offers'] = {
  price: (player, { type, typeId }) => productOf(player, type, typeId).rmb,
  grant(player, { type, typeId }) {
    // Must be read before the id joins the set below, or the first purchase would lose its bonus.
    const { gold, extGold, type: isDoubled } = productOf(player, type, typeId);
    // Product 200001 holds 60 diamonds, so it gives 120 the first time and 60 later. Voucher
    // 200102 gives 600 vouchers each time, and 60 diamonds the first time only.
    const diamonds = type === DAIBI ? extGold : gold * (1 + isDoubled);
    player.grant([
      { templateId: ClientConst.token, count: type === DAIBI ? gold : 0 },
      { templateId: ClientConst.DIAMOND, count: diamonds },
    ]);
    boughtOf(player).add(typeId);
    // Looked up again after the id was added, so the client gets the row without the bonus.
    player.send('RechargeRefresh_C', { rechargeType: type, vo: productOf(player, type, typeId) });
    return diamonds;
  },
};

/** Everything that costs money is ordered here. Diamonds and vouchers are its own offers. */
export const recharge: Feature = {
  tables: { allRecharge },
  keys: { allRecharge: ['type', 'id'] },
  pictures,
  texts: {
    3012: '支付成功，商品稍后到账',
    3016: '支付未完成，请稍后重试',
    3019: '当前平台暂不支持充值',
    8000133: '是否消耗{0}代金券购买{1}？',
    8040205: '充值仙玉不足，是否前往充值？',
  },
  redPoints: { nodes: [{ id: 26 }] },
  offers: { [FILL]: topUp, [DAIBI]: topUp },

  situations: {
    rechargeVouchers: {
      about: 'Vouchers for many offers',
      window: FunctionUIConst.UI_RECHARGE,
      arrange: player => void player.grant(`${ClientConst.token},1000`),
    },
    rechargeDiscount: {
      about: 'An edition in which only vouchers buy offers',
      window: FunctionUIConst.UI_RECHARGE_BUYTOKENS,
      launch: { discount: 0.01 },
    },
  },

  entrance(player) {
    const { total, today } = rechargeOf(player);
    return { isRecharge: total > 0, rmb: today, totalRmb: total };
  },

  answers: {
    RechargeArgs_S: sell,
    RechargeList_S(player, { rechargeType }) {
      player.send('RechargeList_C', { rechargeType, vos: productsOf(player, rechargeType) });
    },
  },
};
