import { ItemConfig } from '#data/items/ItemConfig';
import { DailySignConfig } from '../DailySignConfig';
import { DailySignItemUI } from './ui/DailySignItemUI';

/** One of the first six days. */
export class DailySignItem extends DailySignItemUI {
  protected override onData(): void {
    const { day, isSigned } = this.dataSource;
    this.txt_day.text = `第${day}天`;
    this.itemBox.showGou = isSigned;
    this.itemBox.dataSource = ItemConfig.getInstance().getItemVoList1(DailySignConfig.getInstance().awardOf(day));
  }
}
