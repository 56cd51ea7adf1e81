import type { MailModule } from '../MailModule';
import { isClaimable, isDone } from '../mailRules';
import { MailItem } from './MailItem';
import { MailUI } from './ui/MailUI';

/** The mails of one tab, and what can be done with all of them at once. */
export class MailView extends MailUI {
  constructor(module: MailModule) {
    super();
    this._list.cell = MailItem;
    this._list.selectEnable = false;
    this._list.follow(({ id }) => id);
    this._list.pickHandler = mail => module.openMail(mail);
    this.btn_get.clickHandler = () => module.claimAll();
    this.btn_del.clickHandler = () => module.deleteRead();
  }

  protected override onData(): void {
    const mails = this.dataSource;
    this._list.array = mails;
    this.img_null.visible = !mails.length;
    this.txt_num.text = `当前邮件：${mails.length}/50`;
    this.btn_get.disabled = !mails.some(isClaimable);
    this.btn_del.disabled = !mails.some(isDone);
  }
}
