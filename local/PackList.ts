import { type Given, type Goods, isCount } from './goods';
import type { Player } from './Player';

export interface Pack {
  readonly id: number;
  readonly goods: Goods;
  /** Without one it is free, or paid for with money. */
  readonly price?: Goods;
  /** How many one role may buy. Without one, or with 0, any number. */
  readonly quota?: number;
  /** The quota is for each day. */
  readonly daily?: boolean;
}

/** Packs on sale, and how many of each a role has bought. */
export class PackList<Row extends Pack = Pack> {
  /** The name is that of its part of the store. */
  constructor(
    private readonly name: string,
    private readonly rows: readonly Row[],
  ) {}

  /** Every pack with its counts. Of one without a quota infinitely many are left. */
  of(player: Player): (Row & { bought: number; left: number })[] {
    return this.rows.map(pack => {
      const bought = this.#counts(player, pack).get(pack.id) ?? 0;
      return { ...pack, bought, left: (pack.quota || Number.POSITIVE_INFINITY) - bought };
    });
  }

  /** A pack of which the role may still buy so many. Anything else is refused. */
  onSale(player: Player, id: number, count = 1): Row & { bought: number; left: number } {
    const pack = this.of(player).find(one => one.id === id) ?? player.refuse('商品不存在');
    if (!isCount(count)) player.refuse('数量有误');
    return count <= pack.left ? pack : player.refuse('已达到购买上限');
  }

  /** Takes the price and grants the goods, or refuses. `bought` includes this purchase. */
  buy(player: Player, id: number, count = 1): { given: Given[]; bought: number } {
    const pack = this.onSale(player, id, count);
    player.pay(pack.price ?? [], count);
    const bought = pack.bought + count;
    this.#counts(player, pack).set(id, bought);
    player.deeds.add('bought', count);
    return { given: player.grant(pack.goods, count), bought };
  }

  /** Uses every quota up, for situations. */
  sellOut(player: Player): void {
    for (const pack of this.rows) if (pack.quota) this.#counts(player, pack).set(pack.id, pack.quota);
  }

  #counts(player: Player, { daily }: Pack): Map<number, number> {
    return (daily ? player.today : player.store).part(this.name, () => new Map<number, number>());
  }
}
