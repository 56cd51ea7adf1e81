import { ItemConfig } from '#data/items/ItemConfig';
import { XiangMoTaGiftRankItemUI } from './ui/XiangMoTaGiftRankItemUI';

/** What sweeping one floor brings, and whether it is passed. */
export class XiangMoTaGiftRankItem extends XiangMoTaGiftRankItemUI {
  protected override onData(): void {
    const { pzVO, state: isPassed } = this.dataSource;
    const items = ItemConfig.getInstance();
    this.txt_tg.text = `通关第${pzVO.storeyId}层`;
    this._list.dataSource = items.getItemVOAdd(items.getItemVoList(pzVO.cleanReward));
    this.ydc.visible = isPassed;
    this.wwc.visible = !isPassed;
  }
}
