import { ItemConfig } from '#data/items/ItemConfig';
import { ItemSource } from '#data/items/ItemSource';
import type { ItemVO } from '#data/items/ItemVO';
import type { MallGoods } from './MallConfig';
import { MoneyUtil } from './MoneyUtil';

/** What a shop sells, as an item that its buy dialog takes. Goods without an item sell their currency. */
export function goodsItem(goods: MallGoods): ItemVO {
  const { goodID: id, price, props, coinType, limitNum, buyNum = 0 } = goods;
  const item = ItemConfig.getInstance().getItemVoByStr(props || MoneyUtil.getTempId[coinType]);
  const needNum = Math.max(limitNum - buyNum, 0);
  return Object.assign(item.clone(), { id, price, needNum, goodsVo: goods, fromType: ItemSource.GOODS });
}
