import { YiShouRqConfig } from '../YiShouRqConfig';
import { YiShouRqGiftRankPanelUI } from './ui/YiShouRqGiftRankPanelUI';
import { YiShouRqGiftRankItem } from './YiShouRqGiftRankItem';

/** What the places of the ranking win. */
export class YiShouRqGiftRankPanel extends YiShouRqGiftRankPanelUI {
  constructor() {
    super();
    this._list.cell = YiShouRqGiftRankItem;
    this._list.array = YiShouRqConfig.getInstance().ranDic;
  }
}
