import { ConvertUtil } from '#core/text/ConvertUtil';
import { ItemConfig } from '#data/items/ItemConfig';
import { MaoXianSyItemUI } from './ui/MaoXianSyItemUI';

/** What an hour of automatic play brings of one item. */
export class MaoXianSyItem extends MaoXianSyItemUI {
  protected override onData(): void {
    const { itemVO, val, bool } = this.dataSource;
    this.icon.skin = `res/icon/big/${itemVO.icon}.png`;
    this.icon.tooltip = ItemConfig.getInstance().getToolTip(itemVO);
    this.txt_info.text = `${ConvertUtil.tranWanAndYi(Math.round(val))}/小时`;
    this.jt.visible = bool;
  }
}
