import { endsFirst, secondsUntil, sidesOf } from '../landRules';
import { DongTianGuanLiItemUI } from './ui/DongTianGuanLiItemUI';

/** A treasure at which the player's workers are, and who pulls against them. */
export class DongTianGuanLiItem extends DongTianGuanLiItemUI {
  protected override onData(): void {
    const slot = this.dataSource;
    const { near, far } = sidesOf(slot);
    const [own, other] = [secondsUntil(near.end), secondsUntil(far.end)];
    this.grid.show(slot.item?.templateId, slot.level);
    this.txt_num1.text = `${near.workers}`;
    this.txt_num2.text = `${far.workers}`;
    this.rivalBox.visible = far.workers > 0;
    this.noRival.visible = !this.rivalBox.visible;
    this.head.show(far.head);
    this.txt_name.text = far.name;
    this.toMe.visible = endsFirst(own, other);
    this.toRival.visible = endsFirst(other, own);
    for (const time of [this.txt_time1, this.txt_time2]) {
      time.visible = own > 0 || other > 0;
      time.countTo(own > 0 ? near.end : far.end);
    }
  }
}
