/*
 * Sells extra attempts at a function for diamonds, up to a number per day, counting them by
 * function id.
 */
import type { BuyNumRow } from '#data/bag/MallConfig';
import { MoneyType } from '#data/bag/MoneyType';
import { money } from '#local/goods';
import type { Player } from '#local/Player';
import type { MallBuyNum_S } from '#proto';

const boughtOf = (player: Player) => player.today.part('attemptsBought', () => new Map<number, number>());

/** How many attempts at a function the role has bought today. */
export const attemptsBought = (player: Player, functionId: number) => boughtOf(player).get(functionId) ?? 0;

export function buyAttempts(player: Player, { functionId, num }: MallBuyNum_S): void {
  const attempts = player.kind('attempts', functionId);
  const listed = player.server.rows<BuyNumRow>('buyNum').find(({ fid }) => fid === functionId);
  // Terms that the function sets for this player win over the row in `buyNum`; with neither,
  // nothing is sold.
  const terms = attempts.terms?.(player) ?? listed ?? player.refuse('该次数不可购买');
  const bought = attemptsBought(player, functionId) + num;
  if (bought > terms.num) player.refuse('已达到购买上限');
  player.pay(money(MoneyType.diamonds, terms.price), num);
  boughtOf(player).set(functionId, bought);
  // `add` credits the attempts while the message is built, so it must run after payment.
  player.send('MallBuyNum_C', { functionId, num, tnum: attempts.add(player, num) });
}
