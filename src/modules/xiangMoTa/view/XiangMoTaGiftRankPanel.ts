import { XiangMoTaData } from '#data/contests/XiangMoTaData';
import { XiangMoTaGiftRankPanelUI } from './ui/XiangMoTaGiftRankPanelUI';
import { XiangMoTaGiftRankItem } from './XiangMoTaGiftRankItem';

/** What sweeping each floor brings. */
export class XiangMoTaGiftRankPanel extends XiangMoTaGiftRankPanelUI {
  constructor() {
    super();
    this._list.cell = XiangMoTaGiftRankItem;
  }

  showInfo(): void {
    this._list.array = XiangMoTaData.getInstance().onGetRankData();
  }
}
