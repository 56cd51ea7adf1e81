import { Connection } from '#core/net/Connection';
import type { ItemVO } from '#data/items/ItemVO';
import { Cmd } from '#tables/Cmd';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { openAbove } from '../openById';
import { goodsItem } from './goodsItem';
import type { MallGoods } from './MallConfig';
import { MoneyType } from './MoneyType';

/** Stands before an item in what the shop's window id is opened with: the dialog is meant, not the shop. */
export const BUY_DIALOG = 1;

export const hasLimit = ({ limiteType }: MallGoods) => limiteType > 0;
export const isFree = ({ coinType }: MallGoods) => coinType === MoneyType.free;
const leftOf = ({ limitNum, buyNum = 0 }: MallGoods) => limitNum - buyNum;
export const isSoldOut = (goods: MallGoods) => hasLimit(goods) && leftOf(goods) <= 0;

/** Lets the player choose how many to buy or use. What for, tells the item's `fromType`: an `ItemSource`. */
export function openBuyDialog(item: ItemVO): void {
  openAbove(FunctionUIConst.UI_SHOP, [BUY_DIALOG, item]);
}

/** Free goods are taken at once, as many as there are. For all others the player chooses a count. */
export function buyGoods(goods: MallGoods): void {
  if (!isFree(goods)) return void openBuyDialog(goodsItem(goods));
  const request = { id: goods.goodID, num: hasLimit(goods) ? leftOf(goods) : 1, autoUse: 0 };
  Connection.getInstance().sendOnce(request, Cmd.MallBuy_S, Cmd.MallBuy_C);
}
