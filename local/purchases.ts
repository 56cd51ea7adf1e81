import type { RechargeArgs_S } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { RechargeType } from '#tables/Enumerations';
import type { GameServer } from './GameServer';
import type { Player } from './Player';
import { Refusal } from './Refusal';

/** Where a page says that an order has been paid. */
export const PAY_PATH = '/h5/moni/pay.php';

const bookOf = (player: Player) =>
  player.store.part('orders', () => ({ made: 0, open: new Map<string, RechargeArgs_S>() }));

const newOrderId = (player: Player) => `${player.role.userId}-${++bookOf(player).made}`;

/** In yuan, paid with money or vouchers; and on how many days. Buying vouchers does not count: spending them does. */
export function rechargeOf({ deeds }: Player) {
  return { total: deeds.total('recharged'), today: deeds.today('recharged'), days: deeds.total('recharge.days') };
}

export function countRecharge({ deeds }: Player, yuan: number): void {
  if (!deeds.today('recharged')) deeds.add('recharge.days');
  deeds.add('recharged', yuan);
}

function deliver(player: Player, request: RechargeArgs_S, orderId: string, money: number): void {
  const { type, typeId } = request;
  const isFirst = Number(money > 0 && !player.deeds.total('recharge.paid'));
  const xy = player.kind('offers', type).grant(player, request);
  if (money > 0) player.deeds.add('recharge.paid');
  if (money > 0 && type !== RechargeType.DAIBI) countRecharge(player, money);
  const totalRmb = rechargeOf(player).total;
  player.send('RechargeSuccess_C', {
    orderId,
    type,
    typeId,
    money,
    xy: typeof xy === 'number' ? xy : 0,
    totalRmb,
    isFirst,
  });
}

function placeOrder(player: Player, request: RechargeArgs_S, cpOrderId: string, price: number): void {
  const { type, typeId } = request;
  const { userId, nickName: name, level, vipLevel: vip, serverId: sid } = player.role;
  const products = player.server.rows<{ id: number; type: number; name: string }>('allRecharge');
  const proName = products.find(row => row.type === type && row.id === typeId)?.name ?? '礼包';
  const product = { type, proName, proDesc: proName, rechargeId: `${typeId}`, rmb: `${price}` };
  bookOf(player).open.set(cpOrderId, request);
  const buyer = { userId, name, level, vip, sid, pid: 1 };
  player.send('RechargeArgs_C', {
    vo: { ...product, ...buyer, cpOrderId, ext: cpOrderId, time: player.clock.seconds },
  });
}

/** What is free, or covered by the role's vouchers, is granted at once. Anything else waits for its payment. */
export function sell(player: Player, request: RechargeArgs_S): void {
  const price = player.kind('offers', request.type).price(player, request);
  const vouchers = { templateId: ClientConst.token, count: price };
  const isCovered = price === 0 || (request.type !== RechargeType.DAIBI && player.canPay(vouchers));
  if (!isCovered) return void placeOrder(player, request, newOrderId(player), price);
  player.pay(vouchers);
  deliver(player, request, newOrderId(player), price);
}

function settle(player: Player, orderId: string): void {
  const { open } = bookOf(player);
  const request = open.get(orderId) ?? player.refuse('订单不存在或已支付');
  if (player.role.fcm !== 1) player.refuse('该账号无法充值');
  // The offer may have run out since it was ordered.
  const price = player.kind('offers', request.type).price(player, request);
  open.delete(orderId);
  deliver(player, request, orderId, price);
}

/** Counts an order as paid, at the world's own price. Returns what the payer is told. */
export function takePayment(game: GameServer, { userId, cpOrderId }: Readonly<Record<string, unknown>>) {
  const player = [...game.players].find(one => one.loggedIn && one.role.userId === userId);
  if (!player) return { paid: false, msg: '角色不在线' };
  let outcome = { paid: false, msg: '支付失败' };
  game.attempt(player, 'A payment', () => {
    try {
      settle(player, `${cpOrderId}`);
      outcome = { paid: true, msg: '支付成功' };
    } catch (thrown) {
      if (!(thrown instanceof Refusal)) throw thrown;
      outcome.msg = thrown.message;
    }
  });
  player.refresh();
  return outcome;
}
