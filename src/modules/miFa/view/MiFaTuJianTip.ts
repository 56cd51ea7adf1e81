import { HtmlUtil } from '#core/text/HtmlUtil';
import { ItemConfig } from '#data/items/ItemConfig';
import { AttrUtil } from '#data/roles/AttrUtil';
import type { MiFaRow } from '#data/skills/MiFaConfig';
import { textDefaults } from '#engine';
import type { ArcaneGetTuJianTip_C, ArcaneVO } from '#proto';
import { bringUp } from '#ui/layers/bringUp';
import { MiFaTuJianTipAttrItemUI, MiFaTuJianTipUI } from './ui/MiFaTuJianUI';

class MiFaTuJianTipAttrItem extends MiFaTuJianTipAttrItemUI {
  protected override onData(): void {
    const { color, size } = textDefaults;
    const style = { separator: '+', nameSize: size, valueSize: size };
    this.txt_attr.text = AttrUtil.getAttrDes([this.dataSource], color, color, true, style);
  }
}

/** An art of the handbook, as it is now and at its highest level. The server writes the texts. */
export class MiFaTuJianTip extends MiFaTuJianTipUI {
  constructor() {
    super();
    this._list1.cell = this._list2.cell = MiFaTuJianTipAttrItem;
  }

  showInfo(art: ArcaneVO, row: MiFaRow): void {
    const name = HtmlUtil.font(row.name, ItemConfig.getQualityColor(row.quality), 25);
    this.txt_name.text = `${name}&nbsp;${art.level || 1}级`;
    this.art.showArt(row, { isOwned: art.level > 0 });
    this.art.showSeals(art);
    bringUp(this);
  }

  showBack({ desc1, desc2, attrs1, attrs2 }: ArcaneGetTuJianTip_C): void {
    this.txt_desc.text = desc1;
    this.txt_desc2.text = desc2;
    this._list1.array = attrs1;
    this._list2.array = attrs2;
  }
}
