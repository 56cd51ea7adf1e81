import { HtmlUtil } from '#core/text/HtmlUtil';
import type { ItemVO } from '#data/items/ItemVO';
import type { MailModule } from '../MailModule';
import { dateOf, isClaimable, itemsOf, senderOf } from '../mailRules';
import { MailInfoPanelUI } from './ui/MailInfoPanelUI';

const ORNAMENT = HtmlUtil.img('common/img_hw.png', 24, 24);
/** Of items in sight. */
const MOST_ROWS = 3;
const GAP = 12;

/** One mail to read. The player takes what is attached to it; then he can delete it. */
export class MailInfoPanel extends MailInfoPanelUI {
  constructor(module: MailModule) {
    super();
    this.list_goods.follow(({ tempId }) => `${this.dataSource.id} ${tempId}`);
    this.btn_get.clickHandler = () => {
      module.onEmailGet_S([this.dataSource.id]);
      this.removeSelf();
    };
    this.btn_del.clickHandler = () => {
      module.onEmailDelete_S([this.dataSource.id]);
      this.removeSelf();
    };
  }

  protected override onData(): void {
    const mail = this.dataSource;
    this.txt_title.text = `${ORNAMENT} ${mail.title} ${ORNAMENT}`;
    this.txt_details.text = mail.details;
    this.txt_sender.text = `发件人：${senderOf(mail)}\n发件时间：${dateOf(mail)}`;
    this.#showItems(itemsOf(mail));
    this.btn_get.visible = isClaimable(mail);
    this.btn_del.visible = !this.btn_get.visible;
  }

  /** The letter has the room that the items leave. */
  #showItems(items: ItemVO[]): void {
    const { box_letter, box_goods, list_goods } = this;
    list_goods.repeatY = Math.min(Math.ceil(items.length / list_goods.repeatX), MOST_ROWS);
    list_goods.array = items;
    box_goods.visible = items.length > 0;
    box_goods.height = list_goods.height + 2 * list_goods.y;
    box_letter.bottom = box_goods.bottom! + (items.length ? box_goods.height + GAP : 0);
  }
}
