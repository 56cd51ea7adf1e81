import { ConvertUtil } from '#core/text/ConvertUtil';
import type { ShendiaoRewardVO } from '#proto';
import { ShenDiaoGridUI } from './ui/ShenDiaoGridUI';

/** A slot of the wheel. */
export class ShenDiaoGrid extends ShenDiaoGridUI {
  showInfo(slot: ShendiaoRewardVO | undefined): void {
    this.visible = !!slot;
    if (!slot) return;
    this.itemGrid.showItem(slot.item, { type: 2, gray: slot.isLimit && slot.limitNum === 0 });
    this.txt_num.text = ConvertUtil.tranWanAndYi(slot.item?.count ?? 0);
    this.xd.visible = slot.isLimit;
  }
}
