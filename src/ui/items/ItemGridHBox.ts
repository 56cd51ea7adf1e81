import { ObjectPool } from '#core/objects/ObjectPool';
import { ItemConfig, type ItemText } from '#data/items/ItemConfig';
import { ItemGridVO } from '#data/items/ItemGridVO';
import { ItemVO } from '#data/items/ItemVO';
import { type Callback, HBox, Panel, type PointerInfo, runCallback } from '#engine';
import type { Part, PropsVO } from '#proto';
import { ItemGrid } from './ItemGrid';
import { rowSpace } from './rowSpace';

/** An item, a stack as the server sends it, or nothing: its cell invites the player to add something. */
type Entry = ItemVO | Part<PropsVO> | null | undefined;

/** The items of a row, also as an item list of a table. */
export type ItemsLike = readonly Entry[] | ItemText;

const POOL = 'ItemGridHBox';
const ADD_ICON = 'itemRes/img_itemAdd.png';
const ROOM_ABOVE = 50;
/** Shares of the free room that lie before the row. */
const ACROSS = { '': 0, left: 0, center: 0.5, right: 1 };
const DOWN = { top: 0, middle: 0.5, bottom: 1 };

function itemOfStack({ templateId = 0, count = 0 }: Part<PropsVO>): ItemVO | undefined {
  const item = ItemConfig.getInstance().itemVO(templateId);
  return item && Object.assign(item, { num: count });
}

/** A row of item cells. When it is longer than the box it scrolls sideways, and shows half a cell at its end. */
export class ItemGridHBox extends Panel {
  // How the cells of the next items are going to look.
  /** A size of `ItemGrid`. */
  type = 1;
  lock = false;
  /** They swing, and open no tooltips. */
  rotationEff = false;
  /** How far, in degrees. */
  sway = 8;
  /** Otherwise a click on a cell is left to whoever owns the row. */
  opensTips = true;
  showGou = false;
  showName = false;
  onDark = false;
  showCount = true;

  /** Runs at a click on a cell, after "select" with the cell. */
  clickHandler: Callback<[cell: ItemGrid, index: number]> = null;

  readonly #row = this.addChild(Object.assign(new HBox(), { space: 20 }));
  #entries: readonly Entry[] = [];
  #align: keyof typeof ACROSS = '';
  #valign: keyof typeof DOWN = 'top';
  #clipContent = 0;
  #space = 20;

  constructor() {
    super();
    this.hScrollBarSkin = '';
  }

  /** The items, also as an item list of a table. */
  get dataSource(): readonly Entry[] {
    return this.#entries;
  }
  set dataSource(value: ItemsLike) {
    this.#entries = (typeof value === 'object' ? value : ItemConfig.getInstance().getItemVoList(value)) ?? [];
    this.#countCells(this.#entries.length);
    for (const [index, cell] of this.cells.entries()) this.#show(cell, this.#entries[index]);
  }

  get cells(): readonly ItemGrid[] {
    return this.#row.children as readonly ItemGrid[];
  }

  /** What the cells show. */
  get itemGridVOs(): ItemGridVO[] {
    return this.cells.map(cell => cell.dataSource!);
  }

  /** Between two cells. */
  get space(): number {
    return this.#space;
  }
  set space(value: number) {
    this.#space = this.#row.space = value;
    this.resized();
  }

  /** Where a row stands that is smaller than the box. */
  get align(): keyof typeof ACROSS {
    return this.#align;
  }
  set align(value: keyof typeof ACROSS) {
    this.#align = value;
    this.resized();
  }
  get valign(): keyof typeof DOWN {
    return this.#valign;
  }
  set valign(value: keyof typeof DOWN) {
    this.#valign = value;
    this.resized();
  }

  /** 0 shows what lies in the box, 1 also some pixels above it, 2 everything. */
  get clipContent(): number {
    return this.#clipContent;
  }
  set clipContent(value: number) {
    this.#clipContent = value;
    this.resized();
  }

  /** Shows all records again. */
  refresh(): void {
    for (const cell of this.cells) cell.refresh();
  }

  protected override pointed(event: PointerInfo): void {
    super.pointed(event);
    const index = event.type === 'click' ? this.cells.findIndex(cell => cell.contains(event.target)) : -1;
    const cell = this.cells[index];
    if (!cell) return;
    this.raise('select', cell);
    runCallback(this.clickHandler, cell, index);
  }

  protected override sizeContent(): void {
    const { width, height } = this;
    const above = this.#clipContent === 1 ? ROOM_ABOVE : 0;
    const isClipped = this.#clipContent !== 2 && (this.hasWidth || this.hasHeight);
    this.clipTo(isClipped ? { x: 0, y: -above, width, height: height + above } : null);
  }

  protected override fit(): void {
    const row = this.#row;
    const space = this.#spaceInRoom();
    if (row.space !== space) row.space = space;
    const roomAcross = this.hasWidth ? Math.max(this.width - row.width, 0) : 0;
    const roomDown = this.hasHeight ? Math.max(this.height - row.height, 0) : 0;
    row.move(Math.floor(roomAcross * ACROSS[this.#align]), Math.floor(roomDown * DOWN[this.#valign]));
    super.fit();
  }

  #spaceInRoom(): number {
    const [first] = this.cells;
    if (!first || !this.hasWidth || this.#clipContent === 2) return this.#space;
    return rowSpace(this.cells.length, first.width * first.scaleX, this.#space, this.width);
  }

  /** All rows share their spare cells. */
  #countCells(count: number): void {
    const row = this.#row;
    while (row.numChildren > count) {
      ObjectPool.disposeObject(row.removeChildAt(row.numChildren - 1) as ItemGrid, POOL, Number.POSITIVE_INFINITY);
    }
    while (row.numChildren < count) row.addChild(ObjectPool.getObject(ItemGrid, POOL));
  }

  #show(cell: ItemGrid, entry: Entry): void {
    const { type, lock, showName, onDark, showCount, showGou, rotationEff, sway, opensTips } = this;
    const item = this.#itemOf(entry);
    const record = Object.assign(new ItemGridVO(), { type, itemVO: item, showClickTip: opensTips && !rotationEff });
    if (item) record.isShowBindLock = record.bind = lock;
    if (!item && !lock) Object.assign(record, { showItemLock: false, url: ADD_ICON });
    Object.assign(cell, { showName, onDark, showCount, showGou, sway, rotationSwing: rotationEff });
    cell.dataSource = record;
  }

  #itemOf(entry: Entry): ItemVO | undefined {
    const item = !entry || entry instanceof ItemVO ? entry : itemOfStack(entry);
    if (this.showName && item) item.para ??= item.name;
    return item ?? undefined;
  }
}
