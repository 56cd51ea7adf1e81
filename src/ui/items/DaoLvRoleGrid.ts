import { ItemConfig } from '#data/items/ItemConfig';
import { DaoLvRoleGridUI } from './ui/DaoLvRoleGridUI';

/** An item to choose from a list, by its template, with how many the bag holds. A second click shows its tooltip. */
export class DaoLvRoleGrid extends DaoLvRoleGridUI {
  protected override onData(): void {
    const config = ItemConfig.getInstance();
    const found = config.itemVO(Number(this.dataSource));
    const item = found?.bigType ? Object.assign(found, { num: config.countInBag(found.tempId) }) : undefined;
    this.itemGrid.showItem(item, { showClickTip: false, zeroState: 2, gray: item?.num === 0 });
    // The frame takes clicks only while it shows.
    this.selectBox.tooltip = config.getToolTip(item);
  }
}
