import { Button } from '../controls/Button';
import type { Callback } from '../controls/Callback';
import { selectIndex } from '../controls/selectIndex';
import type { View } from '../controls/View';
import { type PointerInfo, pointer } from '../display/Pointer';
import { stage } from '../display/Stage';
import { ComboCell, type ComboEntry } from './ComboCell';
import { List } from './List';

/** Above the layers, whatever z-order these have. */
const TOPMOST = 100_000;

/** A list whose cells have the size that its combo box gives them. */
class DropDown extends List {
  cellWidth = 0;
  cellHeight = 0;

  constructor(private readonly button: ComboBox) {
    super();
  }

  override get belongsTo(): ComboBox {
    return this.button;
  }

  protected override createCell(): View {
    const cell = super.createCell();
    if (this.cellWidth) cell.width = this.cellWidth;
    if (this.cellHeight) cell.height = this.cellHeight;
    return cell;
  }
}

/**
 * A button that shows what was chosen from a list, which opens above everything else. Choosing writes the entry on
 * the button, then tells the handler, which may write something else there. Raises "select" with the index, and "hover" with that
 * of the entry under the pointer.
 */
export class ComboBox extends Button {
  /** Runs when the choice changes, also by the program, and with -1 when nothing is chosen any more. */
  selectHandler: Callback<[index: number]> = null;
  /** How many entries are seen at once. */
  visibleNum = 6;
  /** Size of a cell. 0: as wide as the button, as high as the cell is. */
  itemWidth = 0;
  itemHeight = 0;

  readonly #list = new DropDown(this);
  #labels: readonly string[] = [];
  #selected = -1;

  constructor() {
    super();
    this.#list.cell = ComboCell;
    this.#list.vScrollBarSkin = '';
    this.#list.zOrder = TOPMOST;
    this.#list.mouseHandler = (event, index) => this.#pick(event, index);
    this.#list.selectEnable = false;
    this.on('leave', this, this.close);
  }

  /** The button that carries the choice: the combo box itself. */
  get button(): this {
    return this;
  }
  /** The list that opens. */
  get list(): List {
    return this.#list;
  }

  /** The class of the list's cells. Their record is a `ComboEntry`. */
  get cell(): (new () => View) | undefined {
    return this.#list.cell;
  }
  set cell(value: (new () => View) | undefined) {
    this.#list.cell = value ?? ComboCell;
  }
  get vScrollBarSkin(): string | undefined {
    return this.#list.vScrollBarSkin;
  }
  set vScrollBarSkin(value: string | undefined) {
    this.#list.vScrollBarSkin = value ?? '';
  }

  /** The entries, joined by commas or as a list. Blanks in them are kept. Others than before close the list. */
  get labels(): string {
    return this.#labels.join();
  }
  set labels(value: string | readonly (string | number)[]) {
    const before = this.selectedLabel;
    const labels = value === '' ? [] : typeof value === 'string' ? value.split(',') : value.map(String);
    if (labels.length === this.#labels.length && labels.every((label, index) => label === this.#labels[index])) return;
    this.#labels = labels;
    if (this.#selected >= this.#labels.length) this.intSelectIndex = -1;
    else if (this.selectedLabel !== before) this.#write();
    this.close();
  }

  /** -1 chooses nothing. The index that is chosen already does nothing. */
  get selectedIndex(): number {
    return this.#selected;
  }
  set selectedIndex(value: number) {
    selectIndex(this, value);
  }
  /** Chooses without telling anybody. */
  get intSelectIndex(): number {
    return this.#selected;
  }
  set intSelectIndex(value: number) {
    this.#selected = value;
    this.#write();
  }

  /** The entry that is chosen. */
  get selectedLabel(): string {
    return this.#labels[this.#selected] ?? '';
  }

  get isOpen(): boolean {
    return this.#list.parent !== null;
  }

  /** Opens the list below the button, or above it where there is no room. */
  open(): void {
    const list = this.#list;
    if (this.isOpen || !this.#labels.length) return;
    list.cellWidth = this.itemWidth || this.width;
    list.cellHeight = this.itemHeight;
    list.repeatY = Math.min(this.visibleNum, this.#labels.length);
    list.array = this.#labels.map((label, index, { length }): ComboEntry => ({ label, index, len: length }));
    list.intSelectIndex = this.#selected;
    stage.addChild(list);
    const below = this.toStage({ x: 0, y: this.height });
    const above = this.toStage({ x: 0, y: 0 }).y - list.height;
    list.move(Math.min(below.x, stage.width - list.width), below.y + list.height > stage.height ? above : below.y);
    list.scrollTo(Math.max(this.#selected, 0));
    pointer.on('press', this, this.#pressed);
  }

  close(): void {
    pointer.off('press', this, this.#pressed);
    this.#list.removeSelf();
  }

  protected override clicked(): void {
    super.clicked();
    if (this.isOpen) this.close();
    else this.open();
  }

  protected override destroyed(): void {
    super.destroyed();
    this.close();
    this.#list.destroy();
  }

  #write(): void {
    this.label = this.selectedLabel;
  }

  #pick(event: PointerInfo, index: number): void {
    if (event.type === 'over') this.raise('hover', index);
    if (event.type !== 'click') return;
    this.close();
    this.selectedIndex = index;
  }

  /** A press beside the list closes it. On the button the click does. */
  #pressed({ target }: PointerInfo): void {
    if (!this.#list.contains(target) && !this.contains(target)) this.close();
  }
}
