import { BagType } from '#data/bag/BagType';
import { GameData } from '#data/GameData';
import { GiftBagVo } from '#data/items/GiftBagVo';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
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

/** Shows what is in a gift. One that lies in the bag can be used here. */
export class RadomGiftPanel extends RadomGiftPanelUI {
  constructor(private readonly use: (giftId: number, count: number) => void) {
    super();
    this.list.cell = RadomGiftItem;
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
  }

  #step(change: number): void {
    this.hs.value += change;
  }

  #use(): void {
    this.use(this.dataSource.id, this.hs.value);
    this.removeSelf();
  }
}
