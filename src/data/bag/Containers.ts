import { ArrayUtil } from '#core/objects/ArrayUtil';
import type { ConsumablesVO } from '#data/items/ConsumablesVO';
import { EquipVO } from '#data/items/EquipVO';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemGridVO } from '#data/items/ItemGridVO';
import type { ItemVO } from '#data/items/ItemVO';
import { timers } from '#engine';
import type { BackpackVO } from '#proto';
import { BagType } from './BagType';
import { EquipKinds } from './EquipKinds';
import { MaterialPage } from './MaterialPage';
import { fillStack, isOpeningItem } from './recordValues';
import { WearingRules } from './WearingRules';

/** The items of a container by grid, counted from 0. Empty grids have no entry. */
export type Container = Map<number, ItemVO>;

/** From here on the backpack's grids hold materials. */
const FIRST_MATERIAL = 10_000;
const FRAMES_TO_RELEASE = 3;

const isMaterial = ({ gridID }: ItemVO) => gridID >= FIRST_MATERIAL;

/** What lies in the backpack and the other containers, as the server tells it. */
export class Containers extends WearingRules {
  /** The items of the backpack without materials. The bag's window sorts them. */
  readonly comBags: ItemVO[] = [];
  readonly materialBags: ItemVO[] = [];

  /** The open grids of the backpack; the open grids of the storage and their pages. */
  _bagTotalGrid = 0;
  openGridNum = 0;
  openPageNum = 0;

  readonly #containers = new Map<number, Container>();
  readonly #materialPage = new MaterialPage();

  get _bagDic(): Container {
    return this.itemsOf(BagType.BACKPACK);
  }

  get legionWarehouseDic(): Container {
    return this.itemsOf(BagType.STORAGE_CORPS);
  }

  /** How many grids of the storage hold an item. */
  get useGridNum(): number {
    return this.itemsOf(BagType.STORAGE).size;
  }

  /** The cells for the materials, filled anew. */
  get materialGridVOs(): ItemGridVO[] {
    this.#materialPage.fill(this.materialBags);
    return this.#materialPage.cells;
  }

  itemsOf(type: number): Container {
    let items = this.#containers.get(type);
    if (!items) this.#containers.set(type, (items = new Map()));
    return items;
  }

  /** Takes a full list of a container. */
  initData(list: readonly (BackpackVO | null | undefined)[], type: number = BagType.BACKPACK): void {
    this.#containers.delete(type);
    if (type === BagType.BACKPACK) this.comBags.length = this.materialBags.length = 0;
    for (const record of list) {
      const item = record && ItemConfig.getInstance().itemVO(record.tempId);
      if (!item) continue;
      this.#fill(item, record, type, false);
      this.#put(item, type);
    }
  }

  /** Takes a grid that has changed. Gives its item, the old one with a count of 0 when the grid is empty now. */
  updateItemVOByID(record: BackpackVO, type: number = BagType.BACKPACK): ItemVO | undefined {
    const present = this.itemsOf(type).get(record.gridId - 1);
    if (record.num <= 0) {
      if (!present) return undefined;
      present.num = 0;
      this.#drop(present, type);
      return present;
    }
    const isSame = present?.tempId === record.tempId;
    const item = isSame ? present : ItemConfig.getInstance().itemVO(record.tempId);
    if (!item) return undefined;
    this.#fill(item, record, type, true);
    if (!isSame) this.#put(item, type);
    return item;
  }

  /** Marks anew which pieces of the backpack are better than those that are worn. */
  updateArrows(): void {
    for (const item of this._bagDic.values()) if (item instanceof EquipVO) this.#mark(item);
  }

  /** Shows a material that has changed in its cell. */
  refreshItemGrid(item: ItemVO): void {
    if (isMaterial(item)) this.#materialPage.refresh(item, this.materialBags);
  }

  /** Whether an item bears the mark of the server's opening. */
  getConsumablesItemState(item: ConsumablesVO): boolean {
    return isOpeningItem(item);
  }

  #fill(item: ItemVO, record: BackpackVO, type: number, isUpdate: boolean): void {
    fillStack(item, record, type, isUpdate);
    if (item instanceof EquipVO) this.#mark(item);
  }

  #mark(piece: EquipVO): void {
    piece.isShowUpArrow = this.getEquipSoreState(piece, EquipKinds.ROLE_EQUIP_TYPE);
    piece.isShowUpArrow1 = this.getEquipSoreState(piece, EquipKinds.HERO_EQUIP_TYPE);
  }

  #put(item: ItemVO, type: number): void {
    const items = this.itemsOf(type);
    const before = items.get(item.gridID);
    if (before) this.#drop(before, type);
    items.set(item.gridID, item);
    if (type === BagType.BACKPACK) this.#listWith(item).push(item);
  }

  /** Whoever handles the same change can still read the item. */
  #drop(item: ItemVO, type: number): void {
    this.itemsOf(type).delete(item.gridID);
    if (type === BagType.BACKPACK) ArrayUtil.remove(this.#listWith(item), item);
    timers.frameOnce(FRAMES_TO_RELEASE, item, item.dispose);
  }

  #listWith(item: ItemVO): ItemVO[] {
    return isMaterial(item) ? this.materialBags : this.comBags;
  }
}
