/*
 * Fills a list with the items of one config table, chosen by the tab, in the table's order or
 * sorted by `order` while `chkRank` is ticked. Tab and box share one handler that reads both
 * states afresh, so neither has to know of the other.
 */
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import { PreviewPropsUI } from '#tools/ui/PreviewPropsUI';

const TABS = {
  equip: '装备',
  consumables: '消耗品',
  functionalItem: '功能物品',
  gift: '礼包',
  virtualItem: '虚拟物品',
} as const;

/** Every item of the tables, in its cell. */
export class PreviewProps extends PreviewPropsUI {
  readonly propName = Object.keys(TABS) as (keyof typeof TABS)[];

  constructor() {
    super();
    this.list.renderHandler = cell => {
      const item = cell.dataSource as ItemVO;
      cell.item.dataSource = ItemConfig.getInstance().getItemGridVO(item, 2);
      cell.lblName.text = item.name;
    };
    this.btnClose.clickHandler = () => this.removeSelf();
    this.chkRank.clickHandler = this.tab.selectHandler = () => this.#showItems();
    this.tab.labels = Object.values(TABS).join();
    this.tab.selectedIndex = 0;
  }

  #showItems(): void {
    // A copy, because `sort` works in place and would otherwise reorder the config's own list.
    const items: ItemVO[] = [...ItemConfig.getInstance()[this.propName[this.tab.selectedIndex]!]];
    this.list.array = this.chkRank.selected ? items.sort((a, b) => a.order - b.order) : items;
    this.list.scrollTo(0);
  }
}
