import { ItemConfig } from '#data/items/ItemConfig';
import { BuyCountSetUI } from '#modules/common/view/ui/BuyCountSetUI';
import type { KfsdModule } from '../KfsdModule';
import { type ExchangeRow, mostOf, POINT_ITEM } from '../kfsdRules';

/** Asks how many of some goods the player wants for his points. It begins with the most. */
export class KfsdExchangeView extends BuyCountSetUI {
  #row: ExchangeRow | undefined;

  constructor(module: KfsdModule) {
    super();
    this.btnBuy.label = '兑 换';
    this.slider.changeHandler = count => this.#change(count);
    this.btnLess.clickHandler = () => this.slider.value--;
    this.btnMore.clickHandler = () => this.slider.value++;
    this.btnBuy.clickHandler = () => this.#row && module.onMallBuy_S(this.#row.pzVO.goodID, this.slider.value);
  }

  showInfo(row: ExchangeRow): void {
    const items = ItemConfig.getInstance();
    const item = (this.dataSource = items.getItemVoList1(row.pzVO.props)?.[0] ?? items.nullItem);
    const most = mostOf(row);
    const start = Math.max(most, 1);
    this.#row = row;
    this.lblName.text = item.name;
    this.lblName.color = ItemConfig.getQualityColor(item.quality);
    this.lblOwn.text = `拥有:${ItemConfig.getNumByTempId(item.tempId)}`;
    this.txtDesc.text = item.describe;
    Object.assign(this.slider, { disabled: most <= 0, max: start, value: start });
    this.lblCount.text = `数量:${start}`;
  }

  #change(count: number): void {
    if (count < 1) return void (this.slider.value = 1);
    if (!this.#row) return;
    const { pzVO, score } = this.#row;
    this.lblCount.text = `数量：${count}`;
    this.item.showItem(this.dataSource, { num: this.dataSource.num * count });
    this.cost.showCost(pzVO.exchange || POINT_ITEM, pzVO.price * count, score);
    this.btnLess.disabled = count <= 1;
    this.btnMore.disabled = count >= this.slider.max;
  }
}
