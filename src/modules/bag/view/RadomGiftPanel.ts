import { BagType } from '#data/bag/BagType';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { GameData } from '#data/GameData';
import { GiftBagVo } from '#data/items/GiftBagVo';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import { Price } from '#ui/controls/PriceButton';
import { RadomGiftItem } from './RadomGiftItem';
import { RadomGiftPanelUI } from './ui/RadomGiftPanelUI';

const HEIGHT = { forUse: 860, toLookAt: 725 };

/** What a gift may hold, each with its name. */
function contentOf(gift: ItemVO): ItemVO[] {
  const items = ItemConfig.getInstance();
  if (!(gift instanceof GiftBagVo)) return items.getItemVoList(gift.propsParam, true) ?? [];
  const content = items.getGiftData(gift.tempId, GameData.roleVO.job).flatMap(({ vo }) => (vo?.tempId ? vo : []));
  return content.map(item => Object.assign(item, { para: item.name }));
}

/** What opening one takes, as a `MoneyType` and an amount. Most take nothing. */
function priceOf(gift: ItemVO): { type: number; amount: number } | undefined {
  if (!(gift instanceof GiftBagVo) || gift.moneyNumber <= 0) return undefined;
  const type = MoneyUtil.giftMoneyToCom[gift.moneyType];
  return type === undefined ? undefined : { type, amount: gift.moneyNumber };
}

/** Shows what is in a gift. One that lies in the bag can be used here. */
export class RadomGiftPanel extends RadomGiftPanelUI {
  constructor(private readonly use: (giftId: number, count: number) => void) {
    super();
    this.list.cell = RadomGiftItem;
    this.list.follow(({ tempId }) => `${this.dataSource.tempId} ${tempId}`);
    this.hs.min = 1;
    this.hs.changeHandler = count => this.#showCount(count);
    this.btnDel.clickHandler = () => this.#step(-1);
    this.btnAdd.clickHandler = () => this.#step(1);
    this.btnUse.clickHandler = () => this.#use();
    this.btnClose.clickHandler = () => this.removeSelf();
  }

  protected override onData(): void {
    const gift = this.dataSource;
    const items = ItemConfig.getInstance();
    const isOwned = gift.fromType === BagType.BACKPACK;
    this.item.dataSource = Object.assign(items.getItemGridVO(gift), { showTip: false });
    this.lblName.text = gift.name;
    this.lbldes.text = gift.describe;
    this.list.array = items.getItemGridVOList(contentOf(gift));
    this.box.visible = isOwned;
    this.height = isOwned ? HEIGHT.forUse : HEIGHT.toLookAt;
    this.hs.max = gift.num;
    this.hs.value = 1;
  }

  #showCount(count: number): void {
    this.lblCount.text = `数量：${count}`;
    this.btnDel.disabled = count <= 1;
    this.btnAdd.disabled = count >= this.hs.max;
    const price = priceOf(this.dataSource);
    this.btnUse.showPrice(price ? Price.money(price.amount * count, price.type) : { label: '使 用' });
  }

  #step(change: number): void {
    this.hs.value += change;
  }

  #use(): void {
    const { value: count } = this.hs;
    const price = priceOf(this.dataSource);
    if (price && !MoneyUtil.moneyEnough(price.type, price.amount * count)) return;
    this.use(this.dataSource.id, count);
    this.removeSelf();
  }
}
