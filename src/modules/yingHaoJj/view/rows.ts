import { catalogText } from '#core/globals';
import { progressText } from '#core/text/wording';
import { ItemConfig } from '#data/items/ItemConfig';
import type { AssembleGiftVO } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { Price } from '#ui/controls/PriceButton';
import { GiftType, SOLD_OUT } from '../assembleRules';
import { YingHaoJjLiBaoItemUI, YingHaoJjShouJiItemUI } from './ui/YingHaoJjPanelUI';

const POINTS_ITEM = 230118;

/** A source of the points item. */
export class YingHaoJjShouJiItem extends YingHaoJjShouJiItemUI {
  protected override onData(): void {
    const { type, param, num, maxNum, textId, textId2 } = this.dataSource;
    const [text, item] = [catalogText(textId2), ItemConfig.getInstance().itemVO(POINTS_ITEM)?.name ?? ''];
    const values = text.includes('{1}') ? [param, item] : [item];
    this.icon.skin = `yingHaoJj/img_icon${type}.png`;
    this.txt_name.text = catalogText(textId);
    this.txt_desc.text = text.replace(/\{([01])\}/g, (_, index) => values[index] ?? '');
    this.txt_jd.text = progressText(num, maxNum);
    this.txt_jd.color = num >= maxNum ? '#2d3f48' : ClientConst.GREEN;
  }
}

function priceOf({ type, price }: AssembleGiftVO): Price {
  if (type === GiftType.CASH) return Price.cash(price);
  if (type === GiftType.DIAMONDS) return Price.money(price);
  return { ...(type === GiftType.VIDEO ? Price.video : Price.free), label: '免 费' };
}

export class YingHaoJjLiBaoItem extends YingHaoJjLiBaoItemUI {
  protected override onData(): void {
    const { name, rewards, num, maxNum, status } = this.dataSource;
    const limit = `每日限购:${Math.max(0, maxNum - num)}`;
    this.showPack({ title: name, rewards, price: priceOf(this.dataSource), limit, isSoldOut: status === SOLD_OUT });
  }
}
