import { List } from '#engine';
import { ItemGrid } from './ItemGrid';

const SPACE = 3;
/** Effects on items reach so far beyond their cells. */
const ROOM_AROUND = 10;

/** Item cells in rows, such as those of a bag. It scrolls up and down. */
export class ItemList extends List<ItemGrid> {
  #itemWidth = 99;
  #itemHeight = 99;
  #isDragEnable = true;
  #isDropEnable = true;

  constructor() {
    super();
    Object.assign(this, { cell: ItemGrid, vScrollBarSkin: '', spaceX: SPACE, spaceY: SPACE, repeatX: 1, repeatY: 4 });
  }

  /** The size of the cells, whatever size their records name. */
  get itemWidth(): number {
    return this.#itemWidth;
  }
  set itemWidth(value: number) {
    this.#itemWidth = value;
    this.refresh();
  }
  get itemHeight(): number {
    return this.#itemHeight;
  }
  set itemHeight(value: number) {
    this.#itemHeight = value;
    this.refresh();
  }

  /** Makes the cells as large as records of a type ask for. */
  set type(value: number) {
    this.itemWidth = this.itemHeight = ItemGrid.SIZE[value] ?? ItemGrid.SIZE[1]!;
  }

  /** Whether items can be dragged away from the cells, and dropped on them. */
  get isDragEnable(): boolean {
    return this.#isDragEnable;
  }
  set isDragEnable(value: boolean) {
    this.#isDragEnable = value;
    this.refresh();
  }
  get isDropEnable(): boolean {
    return this.#isDropEnable;
  }
  set isDropEnable(value: boolean) {
    this.#isDropEnable = value;
    this.refresh();
  }

  protected override sizeContent(): void {
    const { width, height } = this;
    const size = { width: width + 2 * ROOM_AROUND, height: height + 2 * ROOM_AROUND };
    this.clipTo(this.hasWidth || this.hasHeight ? { x: -ROOM_AROUND, y: -ROOM_AROUND, ...size } : null);
  }

  protected override createCell(): ItemGrid {
    return super.createCell().size(this.#itemWidth, this.#itemHeight);
  }

  protected override renderCell(cell: ItemGrid, index: number): void {
    cell.isDragEnable = this.#isDragEnable;
    cell.isDropEnable = this.#isDropEnable;
    super.renderCell(cell, index);
    cell.size(this.#itemWidth, this.#itemHeight);
  }
}
