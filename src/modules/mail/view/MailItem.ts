import { dateOf } from '../mailRules';
import { MailItemUI } from './ui/MailItemUI';

const DAY_SECONDS = 24 * 60 * 60;

/** A mail in the list: what it is about, how long it stays, and whether something is attached. */
export class MailItem extends MailItemUI {
  protected override onData(): void {
    const { title, readStatus, getStatus, goods, remainTime } = this.dataSource;
    this.img_letter.skin = readStatus ? 'mail/img_xin2.png' : 'mail/img_xin1.png';
    this.txt_title.text = title;
    this.txt_date.text = dateOf(this.dataSource);
    this.txt_remain.text = `剩余${Math.ceil(remainTime / DAY_SECONDS)}天`;
    this.img_chest.visible = goods.length > 0;
    this.img_chest.gray = getStatus === 1;
    this.txt_state.visible = !goods.length;
    this.txt_state.text = readStatus ? '【已读】' : '【未读】';
  }
}
