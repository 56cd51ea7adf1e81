import { ItemConfig } from '#data/items/ItemConfig';
import { ShenDiaoChooseItemUI } from './ui/ShenDiaoChoosePanelUI';

/** One of the rare rewards to choose from. */
export class ShenDiaoChooseItem extends ShenDiaoChooseItemUI {
  protected override onData(): void {
    const item = ItemConfig.getInstance().getItemVoByPropsVO(this.dataSource.stack);
    this.itemGrid.showItem(item, { type: 2 });
    this.txt_name.text = item.name;
    this.txt_name.color = ItemConfig.getQualityColor(item.quality);
    this.btn_check.selected = this.dataSource.isMarked;
  }
}
