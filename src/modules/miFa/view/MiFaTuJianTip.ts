import { HtmlUtil } from '#core/text/HtmlUtil';
import { ItemConfig } from '#data/items/ItemConfig';
import type { MiFaRow } from '#data/skills/MiFaConfig';
import type { ArcaneGetTuJianTip_C, ArcaneVO } from '#proto';
import { bringUp } from '#ui/layers/bringUp';
import { MiFaTuJianTipUI } from './ui/MiFaTuJianUI';

/** An art of the handbook, as it is now and at its highest level. The server writes the texts. */
export class MiFaTuJianTip extends MiFaTuJianTipUI {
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
    this._list1.show(attrs1);
    this._list2.show(attrs2);
  }
}
