import type { XianZongVO } from '#proto';
import { inClaimOrder } from '#ui/rewards/RewardState';
import type { FuncNoticeModule } from '../FuncNoticeModule';
import { FuncNoticeItem } from './FuncNoticeItem';
import { FuncNoticePanelUI } from './ui/FuncNoticePanelUI';

/** The previews, first those that can be claimed. */
export class FuncNoticePanel extends FuncNoticePanelUI {
  constructor(module: FuncNoticeModule) {
    super();
    this._list.cell = FuncNoticeItem;
    this._list.onButton(
      row => row.btn_get,
      ({ id }) => module.onXianZongGet_S(id),
    );
  }

  showInfo(previews: readonly XianZongVO[]): void {
    this._list.array = inClaimOrder(previews, ({ state }) => state);
  }
}
