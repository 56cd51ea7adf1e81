import { ItemConfig } from '#data/items/ItemConfig';
import { ItemSource } from '#data/items/ItemSource';
import type { ItemVO } from '#data/items/ItemVO';
import type { MallGoods } from './MallConfig';
import { MoneyUtil } from './MoneyUtil';

/** Goods without an item sell their currency. */
const listOf = ({ props, coinType }: MallGoods) => props || MoneyUtil.getTempId[coinType];

/** What a shop sells, as an item that its buy dialog takes: of several the first, with its own count. */
export function goodsItem(goods: MallGoods): ItemVO {
  const { goodID: id, price, limitNum, buyNum = 0 } = goods;
  const item = ItemConfig.getInstance().getItemVoByStr(listOf(goods));
  const needNum = Math.max(limitNum - buyNum, 0);
  return Object.assign(item.clone(), { id, price, needNum, goodsVo: goods, fromType: ItemSource.GOODS });
}

/** All that a purchase of some goods brings. */
export function boughtItems(goods: MallGoods, times: number): ItemVO[] {
  const items = ItemConfig.getInstance().getItemVoList1(listOf(goods)) ?? [];
  return items.map(item => Object.assign(item.clone(), { num: item.num * times }));
}
