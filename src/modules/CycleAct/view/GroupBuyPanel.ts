import { catalogText } from '#core/globals';
import { TimeUtil } from '#core/text/TimeUtil';
import type { GroupBuyGiftVO } from '#proto';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import type { GroupBuyModule } from '../GroupBuyModule';
import { GroupBuyGiftItem } from './GroupBuyGiftItem';
import { GroupBuyUI } from './ui/GroupBuyUI';

/** The page of the group buy. */
export class GroupBuyPanel extends GroupBuyUI {
  constructor(module: GroupBuyModule) {
    super();
    this.lblBan.text = catalogText(7000404);
    this.list.cell = GroupBuyGiftItem;
    this.list.onButton(
      row => row.btnBuy,
      pack => module.buy(pack),
    );
    this.list.onButton(
      row => row.panel,
      pack => module.onGroupBuyGet_S(pack.id),
    );
    this.item.on('click', this, () => this.#isFreeWaiting && module.onGroupBuyGet_S(0));
  }

  showBought(pack: GroupBuyGiftVO): void {
    const row = this.list.cells.find(cell => cell.dataSource === pack) as GroupBuyGiftItem | undefined;
    row?.showNewBuyers();
  }

  protected override onData(): void {
    const { time, free, vos } = this.dataSource;
    const waits = this.#isFreeWaiting;
    this.lblTime.text = time > 0 ? `${TimeUtil.getTime10(time)}后结束` : '活动已结束';
    this.item.showItem(free, { ticked: !waits, showClickTip: !waits });
    RedPointUtil.showRedOn(this.item, waits);
    this.list.array = vos;
  }

  get #isFreeWaiting(): boolean {
    return !!this.dataSource?.free && this.dataSource.isGetFree !== 1;
  }
}
