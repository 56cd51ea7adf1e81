import { amountText, showChange } from '#ui/rows/changes';
import { AttrRenderFightUI } from './ui/AttrRenderFightUI';

/** An attribute of fighting, with what it does below it. It is as high as that text needs. */
export class FightAttrCompareRender extends AttrRenderFightUI {
  setLinkData(name: string, valueText: string, description: string, value = 0, oldValue = 0): this {
    this.txtCurrName.text = name;
    this.txtCurrValue.text = amountText(valueText);
    this.txtDes.text = description;
    showChange(this.imgArrow, value, oldValue);
    this.height = this.txtDes.y + this.txtDes.textHeight;
    return this;
  }
}
