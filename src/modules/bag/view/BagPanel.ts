import { notice1 } from '#core/globals';
import { BagData } from '#data/bag/BagData';
import { BagType } from '#data/bag/BagType';
import { EquipVO } from '#data/items/EquipVO';
import { FunctionalItemVO } from '#data/items/FunctionalItemVO';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemGridVO } from '#data/items/ItemGridVO';
import type { ItemVO } from '#data/items/ItemVO';
import { GuideID } from '#data/progress/GuideID';
import { registerWhile } from '#modules/guide/registerWhile';
import type { ItemGrid } from '#ui/items/ItemGrid';
import { BagPanelUI } from './ui/BagPanelUI';

const LAST_GRID = 99_999;
/** The guide leads the player to the first item, and to this one. */
const GUIDED_ITEM = 220004;

/** Equipment and secret arts have windows of their own. */
function isListed(item: ItemVO): boolean {
  if (item instanceof EquipVO) return false;
  return !(item instanceof FunctionalItemVO && ItemConfig.mifaItem.includes(item.type));
}

const byRank = (one: ItemVO, other: ItemVO) => other.order - one.order || other.quality - one.quality;

function cellOf(item: ItemVO): ItemGridVO {
  const { gridID } = item;
  return Object.assign(ItemConfig.getInstance().getItemGridVO(item), { fromType: BagType.BACKPACK, gridID });
}

/** The items in the bag. Those that come while it is open stand at the end, until it is opened again. */
export class BagPanel extends BagPanelUI {
  /** What the cells show, in order. */
  gridVOList: ItemGridVO[] = [];
  /** It has been filled. */
  isInitGrid = false;

  constructor() {
    super();
    this.itemList.renderHandler = (cell: ItemGrid, index: number) => this.#registerForGuide(cell, index);
  }

  showAllItem(): void {
    this.gridVOList = BagData.getInstance().comBags.sort(byRank).filter(isListed).map(cellOf);
    this.isInitGrid = true;
    this.itemList.array = this.gridVOList;
  }

  /** Shows what lies on an item's grid after a change. */
  refreshItemGrid(item: ItemVO): void {
    const { id, name, gridID } = item;
    if (!this.isInitGrid) return;
    if (gridID > LAST_GRID) {
      notice1(`道具${id}${name}格子id${gridID}超出格子总数${LAST_GRID}`);
      return;
    }
    const records = this.gridVOList;
    const index = records.findIndex(record => record.gridID === gridID);
    const isThere = BagData.getInstance().comBags.includes(item) && isListed(item);
    if (index >= 0) records.splice(index, 1, ...(isThere ? [cellOf(item)] : []));
    else if (isThere) records.push(cellOf(item));
    this.itemList.array = records;
  }

  #registerForGuide(cell: ItemGrid, index: number): void {
    registerWhile(index === 0, GuideID.ID1019, cell);
    registerWhile(cell.dataSource?.tempId === GUIDED_ITEM, GuideID.ID80, cell);
  }
}
