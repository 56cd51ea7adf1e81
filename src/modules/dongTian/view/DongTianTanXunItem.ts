import { HtmlUtil } from '#core/text/HtmlUtil';
import { DongTianTanXunItemUI } from './ui/DongTianTanXunItemUI';

/** A land to visit: its owner and its treasures. */
export class DongTianTanXunItem extends DongTianTanXunItemUI {
  protected override onData(): void {
    const { head, name, items, fuwaNum } = this.dataSource;
    this.head.show(head);
    this.badge.visible = fuwaNum > 0;
    this.txt_name.text = HtmlUtil.escape(name);
    this._list.array = items.filter(({ tid }) => tid);
  }
}
