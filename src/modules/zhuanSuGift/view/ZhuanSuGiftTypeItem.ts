/*
 * Fills a cell of the pack list: head picture, name and a countdown that ends in a fixed text.
 */
import { ENDED, headOf } from '../giftRules';
import { ZhuanSuGiftTypeItemUI } from './ui/ZhuanSuGiftTypeItemUI';

/** A hero's pack, and how long it lasts. */
export class ZhuanSuGiftTypeItem extends ZhuanSuGiftTypeItemUI {
  protected override onData(): void {
    const pack = this.dataSource;
    this.head.skin = headOf(pack) ?? '';
    this.txt_name.text = pack.name;
    this.txt_time.endText = ENDED;
    this.txt_time.countTo(pack.time);
  }
}
