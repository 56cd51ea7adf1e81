import { openBuyDialog } from '#data/bag/buyGoods';
import { ItemSource } from '#data/items/ItemSource';
import type { ItemVO } from '#data/items/ItemVO';

interface Attempts {
  readonly functionID: number;
  readonly price: number;
  readonly held: number;
  /** How many may still be bought today. */
  readonly forSale: number;
}

/** Lets the player choose how many fights to buy. The item stands for one of them. */
export function offerAttempts(item: ItemVO, { functionID, price, held, forSale }: Attempts): void {
  const terms = { functionID, price, para: held, needNum: forSale, fromType: ItemSource.ATTEMPTS };
  openBuyDialog(Object.assign(item.clone(), terms));
}
