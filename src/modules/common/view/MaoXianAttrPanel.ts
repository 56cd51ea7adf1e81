import { single } from '#core/Singleton';
import { AttrConfig } from '#data/roles/AttrConfig';
import { type AttributeEntry, AttrUtil } from '#data/roles/AttrUtil';
import { bringUp } from '#ui/layers/bringUp';
import { MaoXianAttrPanelUI } from './ui/MaoXianAttrPanelUI';

/** Below the last line, for letters that reach under it. */
const SLACK = 6;

/** Lists the attributes of a monster, a player or a collection, by their kinds. A click beside it closes it. */
export class MaoXianAttrPanel extends MaoXianAttrPanelUI {
  static getInstance(): MaoXianAttrPanel {
    return single(MaoXianAttrPanel);
  }

  readonly #fullHeight = this.height;

  /** Without attributes only the title changes. */
  showInfo(attributes: readonly AttributeEntry[] | null | undefined, title: string): void {
    this.txt_title.text = title;
    if (attributes) this.#fill(attributes);
    bringUp(this);
  }

  /** Every attribute that there is, with the sum of what the list has of it, or 0. */
  showTotals(attributes: readonly AttributeEntry[], title: string): void {
    const sums = AttrUtil.attributeAdd([...attributes]);
    const all = AttrConfig.attrKeys.map(key => AttrUtil.getAttributeVO(key, sums) ?? { key, value: '0' });
    this.showInfo(all, title);
  }

  #fill(attributes: readonly AttributeEntry[]): void {
    const { viewPanel, sections } = this;
    const lists = [this._list1, this._list2, this._list3, this._list4];
    AttrUtil.inSections(attributes).forEach((section, index) => {
      const list = lists[index]!;
      list.show(section);
      list.parent!.visible = list.text !== '';
    });
    this.height = Math.min(viewPanel.top! + sections.height + SLACK + viewPanel.bottom!, this.#fullHeight);
    viewPanel.scrollTo(0, 0);
  }
}
