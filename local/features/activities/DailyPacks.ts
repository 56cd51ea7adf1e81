/*
 * Sells a fixed list of daily packs in two ways, depending on their type. Packs for money go
 * through the offer, where price names the sum and grant hands over the goods; free packs and
 * those for diamonds go through take. Both ways end in the inherited buy, but price refuses
 * whatever is not for money, and take refuses whatever is.
 */
import { MoneyType } from '#data/bag/MoneyType';
import { type Given, listOf, money } from '#local/goods';
import type { Kinds } from '#local/Kinds';
import { type Pack, PackList } from '#local/PackList';
import type { Player } from '#local/Player';
import { mustRun } from './season';

export const FREE = 1;
export const CASH = 2;
export const DIAMONDS = 3;

type Line = readonly [name: string, type: number, price: number, quota: number, goods: string];
type Row = Pack & { name: string; type: number; rmb: number; quota: number };

/** An activity's packs: free, for money or for diamonds, so many a day. */
export class DailyPacks extends PackList<Row> {
  readonly #rows: readonly Row[];

  constructor(firstId: number, lines: readonly Line[]) {
    // Ids follow the order of the lines, so a line put in between shifts all ids after it: with a
    // first id of 320201 the third line gets 320203.
    const rows = lines.map(([name, type, rmb, quota, goods], index) => {
      // Only packs for diamonds carry a price in the list; for money the offer reads rmb instead.
      const price = type === DIAMONDS ? money(MoneyType.diamonds, rmb) : undefined;
      return { id: firstId + index, name, type, rmb, quota, goods, price, daily: true };
    });
    super(`packs${firstId}`, rows);
    this.#rows = rows;
  }

  /** How those for money are sold. */
  readonly offer: Kinds['offers'] = {
    price: (player, { typeId }) => {
      mustRun(player);
      const pack = this.onSale(player, typeId);
      return pack.type === CASH ? pack.rmb : player.refuse('商品不存在');
    },
    grant: (player, { typeId }) => this.buy(player, typeId),
  };

  /** Their rows of "allRecharge". */
  recharges(type: number, name0: string) {
    return this.#rows.filter(pack => pack.type === CASH).map(({ id, name, rmb }) => ({ id, name, rmb, type, name0 }));
  }

  /** As messages hold them. */
  vos(player: Player) {
    return this.of(player).map(({ id, type, rmb, name, quota, bought, goods }) => {
      return { id, type, rmb, name, quota, num: bought, reward: listOf(goods) };
    });
  }

  /** Hands out one that is free or costs diamonds. */
  take(player: Player, id: number): Given[] {
    mustRun(player);
    if (this.onSale(player, id).type === CASH) player.refuse('该礼包需要购买');
    return this.buy(player, id).given;
  }

  hasFree(player: Player): boolean {
    return this.of(player).some(({ type, left }) => type === FREE && left > 0);
  }
}
