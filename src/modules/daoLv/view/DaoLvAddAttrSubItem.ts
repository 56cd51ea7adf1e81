import { AttrConfig } from '#data/roles/AttrConfig';
import { AttrUtil } from '#data/roles/AttrUtil';
import { DaoLvAddAttrSubItemUI } from './ui/DaoLvAddAttrSubItemUI';

/** A level of favour with the first attribute that it adds. */
export class DaoLvAddAttrSubItem extends DaoLvAddAttrSubItemUI {
  protected override onData(): void {
    const [bonus] = AttrUtil.getAttrVOs(this.dataSource.attribute) ?? [];
    this.txt_lv.text = `${this.dataSource.lv}级`;
    this.txt_name.text = bonus ? AttrConfig.getAttrName(bonus.key) : '';
    this.txt_val.text = bonus ? `+${AttrConfig.getAttrFormat(bonus)}` : '';
  }
}
