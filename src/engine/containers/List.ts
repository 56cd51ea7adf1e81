import { type Callback, runCallback } from '../controls/Callback';
import { selectIndex } from '../controls/selectIndex';
import type { View } from '../controls/View';
import { ACROSS, type Axis, DOWN } from '../display/axis';
import type { DisplayNode } from '../display/DisplayNode';
import { isUnseen, type PointerInfo } from '../display/Pointer';
import { attempt } from '../events/faults';
import type { Handler } from '../events/Handler';
import { clock } from '../time/clock';
import { later } from '../time/Later';
import { CellGrid } from './CellGrid';
import { type EntryKey, type Followed, FollowedEntries, type Opening } from './FollowedEntries';
import { rewind } from './rewind';
import type { ScrollBar } from './ScrollBar';
import { ScrollBox } from './ScrollBox';

/** What a list shows in one cell. An absent entry is a blank row: its cell gets it, and takes no clicks. */
export type Entry<C extends View> = C['dataSource'] | null | undefined;

/** Written as a method, so that a handler may ask for the cell class that it knows the list to have. */
interface CellRenderer<C> {
  render(cell: C, index: number): unknown;
}

/** A control in each row, and what a click on it does. Methods, for the same reason. */
interface RowButton<C extends View> {
  find(cell: C): DisplayNode;
  press(record: NonNullable<Entry<C>>, index: number): unknown;
}

/** Stands for the size of cells whose pictures have yet to load. */
const UNKNOWN_SIZE = 100;
const ROW_EVENTS = new Set(['click', 'press', 'release', 'over', 'out']);

/**
 * Rows of equal cells. Only those in sight exist, and they are used again.
 *
 * It scrolls up and down; sideways when it has a `hScrollBarSkin`, or is one row. Cells are drawn at the end of the
 * frame; asking for one draws them at once. Raises "select" with the index.
 */
export class List<C extends View = View> extends ScrollBox {
  /** Whether a click selects a row. */
  selectEnable = true;
  /** Runs after a cell has got its record. */
  renderHandler: CellRenderer<C>['render'] | Handler | null = null;
  /** Runs when the selection changes, also to -1. */
  selectHandler: Callback<[index: number]> = null;
  /** Runs with the record of a row at each click on it, selected or not. */
  pickHandler: Callback<[record: NonNullable<Entry<C>>, index: number]> = null;
  /** Runs when the pointer clicks, presses, releases, enters or leaves a row. */
  mouseHandler: Callback<[event: PointerInfo, index: number]> = null;
  /** The most room that a list without a size of its own takes. More cells than fit there scroll. */
  maxWidth = Number.POSITIVE_INFINITY;
  maxHeight = Number.POSITIVE_INFINITY;

  #type: (new () => C) | undefined;
  #records: readonly Entry<C>[] = [];
  #columns = 0;
  #rows = 0;
  #spaceX = 0;
  #spaceY = 0;
  #selected = -1;
  readonly #shown = new Map<number, C>();
  #spare: C[] = [];
  readonly #buttons: RowButton<C>[] = [];
  #followed: FollowedEntries<Entry<C>> | undefined;
  /** It stands where the player had scrolled it before it left the stage. */
  #mustRewind = false;
  /** When another entry has last come to a place in sight of a list that holds its rows. */
  #movedAt = Number.NEGATIVE_INFINITY;
  /** What each cell has shown last: the key of an entry, or its place. */
  readonly #entries = new WeakMap<C, EntryKey>();
  /** The cells in sight must get their records again. */
  #stale = false;
  /** Key of the grid that placed the cells in sight. */
  #placedBy: string | undefined;

  get cell(): (new () => C) | undefined {
    return this.#type;
  }
  set cell(value: (new () => C) | undefined) {
    if (value === this.#type) return;
    this.#type = value;
    for (const cell of [...this.#shown.values(), ...this.#spare]) cell.destroy();
    this.#shown.clear();
    this.#spare = [];
    this.refresh();
  }

  /** Setting it draws every cell in sight, also with the same records as before. `follow` says what stays selected. */
  get array(): readonly Entry<C>[] {
    return this.#records;
  }
  set array(value: readonly Entry<C>[] | null | undefined) {
    const records = value ?? [];
    if (this.#followed) this.#followInto(records, this.#followed);
    else this.#records = records;
    if (this.#selected >= records.length) this.intSelectIndex = -1;
    this.refresh();
  }
  get dataSource(): readonly Entry<C>[] {
    return this.array;
  }
  set dataSource(value: readonly Entry<C>[] | null | undefined) {
    this.array = value;
  }

  /** Cells side by side. 0: one, or in a list that scrolls sideways as many as there are. */
  get repeatX(): number {
    return this.#columns;
  }
  set repeatX(value: number) {
    this.#columns = value;
    this.refresh();
  }
  /** Cells below each other. 0: as many as there are, or one in a list that scrolls sideways. */
  get repeatY(): number {
    return this.#rows;
  }
  set repeatY(value: number) {
    this.#rows = value;
    this.refresh();
  }
  /** Between cells. Negative lets them overlap. */
  get spaceX(): number {
    return this.#spaceX;
  }
  set spaceX(value: number) {
    this.#spaceX = value;
    this.refresh();
  }
  get spaceY(): number {
    return this.#spaceY;
  }
  set spaceY(value: number) {
    this.#spaceY = value;
    this.refresh();
  }

  /**
   * Says what a control in the rows does with its row's record: `onButton(row => row.btn_get, task => claim(task))`.
   * A click on it neither selects nor picks the row.
   */
  onButton(find: (cell: C) => DisplayNode, press: (record: NonNullable<Entry<C>>, index: number) => unknown): void {
    this.#buttons.push({ find, press });
  }

  /**
   * What is selected and what is in sight stays so when other records come, wherever its entries stand among them.
   * `keyOf` says what identifies an entry. Only at an opening does the list begin anew, as `opening` says: with its
   * first records on the stage, with records none of which it knows, and after `startOver`. When just the selected
   * entry has gone, another is selected in the same way. No handler hears of this: set the list's size, then the
   * records, then show what is selected.
   */
  follow(keyOf: (record: NonNullable<Entry<C>>) => EntryKey, opening: Opening<Entry<C>> = {}): void {
    this.#followed = new FollowedEntries(keyOf, opening);
    this.on('enter', this, this.#open).on('leave', this, this.#forget);
  }

  /**
   * The same for rows in which a press pays, fights or can't be taken back: what the player is about to tap stays where
   * it is. The entries keep their order until the list leaves the stage. Where another one has taken a place all the
   * same, the rows take no click for a moment.
   */
  hold(keyOf: (record: NonNullable<Entry<C>>) => EntryKey, opening?: Opening<Entry<C>>): void {
    this.follow(keyOf, opening);
    this.#followed!.keepsOrder = true;
  }

  get isHeld(): boolean {
    return !!this.#followed?.keepsOrder;
  }

  /** The next records are an opening, unless the player selects or scrolls in the list before they come. */
  startOver(): void {
    if (this.#followed) this.#followed.startsOver = true;
  }

  /** The bar of the direction in which the list scrolls. */
  get scrollBar(): ScrollBar {
    return this.#axis === ACROSS ? this.hScrollBar : this.vScrollBar;
  }

  /** Scrolls until a cell is the first in sight, at once or in some ms. */
  scrollTo(index: number, ms = 0): void {
    this.scrollBar.scrollTo(this.#grid?.startOf(index) ?? 0, ms);
  }

  /** Scrolls to a cell unless all of it is in sight. */
  reveal(index: number): void {
    const grid = this.#grid;
    if (!grid || index < 0) return;
    const { value, room } = this.scrollBar;
    const start = grid.startOf(index);
    if (start < value || start + grid.lengthOf(1, grid.axis) > value + room) this.scrollTo(index);
  }

  get selectedIndex(): number {
    return this.#selected;
  }
  set selectedIndex(index: number) {
    if (index >= 0) this.#goOn();
    selectIndex(this, index);
  }
  /** Selects without telling anybody. */
  get intSelectIndex(): number {
    return this.#selected;
  }
  set intSelectIndex(index: number) {
    const old = this.#selected;
    this.#selected = index;
    this.#mark(old);
    this.#mark(index);
  }
  get selectedItem(): Entry<C> {
    return this.#records[this.#selected];
  }

  /** The cells in sight, in order. */
  get cells(): C[] {
    return this.#inSight().map(([, cell]) => cell);
  }

  /** The cell of an entry, when it is in sight. */
  cellAt(index: number): C | undefined {
    this.#catchUp();
    return this.#shown.get(index);
  }

  /** Draws all cells in sight again. */
  refresh(): void {
    this.#stale = true;
    this.resized();
    later.add(this, this.#update);
  }

  /** Draws one cell again, if it is in sight. */
  refreshCell(index: number): void {
    const cell = this.cellAt(index);
    if (cell) this.#render(cell, index);
  }

  /** Puts another record in the place of one. The array that was given stays as it is. */
  replace(index: number, record: Entry<C>): void {
    const records = [...this.#records];
    records[index] = record;
    this.#records = records;
    this.#followed?.replace(index, record);
    this.refreshCell(index);
  }

  /** Hook: makes a cell. */
  protected createCell(): C {
    if (!this.#type) throw new Error(`List "${this.name}" has no cell class`);
    return new this.#type();
  }

  /** Hook: shows an entry in a cell. */
  protected renderCell(cell: C, index: number): void {
    cell.dataSource = this.#records[index];
    this.#mark(index);
    runCallback(this.renderHandler as Callback<[C, number]>, cell, index);
  }

  protected override pointed(event: PointerInfo): void {
    super.pointed(event);
    if (event.type === 'press' || event.type === 'wheel') this.#goOn();
    if (!ROW_EVENTS.has(event.type) || (event.type === 'click' && isUnseen(this.#movedAt))) return;
    const index = this.#inSight().find(([, cell]) => cell.contains(event.target))?.[0] ?? -1;
    const record = this.#records[index] ?? null;
    if (record === null) return;
    runCallback(this.mouseHandler, event, index);
    if (event.type !== 'click') return;
    const button = this.#buttons.find(({ find }) => find(this.#shown.get(index)!).contains(event.target));
    if (this.selectEnable && !button) this.selectedIndex = index;
    runCallback(button?.press ?? this.pickHandler, record, index);
  }

  protected override contentLength(axis: Axis): number {
    const grid = this.#grid;
    return grid?.axis === axis ? grid.lengthWith(this.#records.length) : 0;
  }

  protected override measureWidth(): number {
    return Math.min(this.#measure(ACROSS, this.#columns), this.maxWidth);
  }
  protected override measureHeight(): number {
    return Math.min(this.#measure(DOWN, this.#rows), this.maxHeight);
  }

  protected override sizeContent(): void {
    super.sizeContent();
    const { width, height } = this;
    const isLonger = [ACROSS, DOWN].some(axis => this.contentLength(axis) > this[axis.size]);
    if (isLonger) this.clipTo({ x: 0, y: 0, width, height });
  }

  protected override scrolled(): void {
    later.add(this, this.#update);
  }

  protected override fit(): void {
    super.fit();
    this.#update();
  }

  protected override destroyed(): void {
    super.destroyed();
    for (const cell of this.#spare) cell.destroy();
  }

  get #axis(): Axis {
    if (this.hScrollBarSkin !== undefined) return ACROSS;
    return this.vScrollBarSkin === undefined && this.#rows === 1 && this.#columns !== 1 ? ACROSS : DOWN;
  }

  /** Undefined while there is nothing to show. */
  get #grid(): CellGrid | undefined {
    if (!this.#type || !this.#records.length) return undefined;
    const axis = this.#axis;
    const lanes = (axis === DOWN ? this.#columns : this.#rows) || 1;
    let sample: C | undefined = this.#shown.values().next().value ?? this.#spare[0];
    if (!sample) this.#spare.push((sample = this.createCell()));
    const cell = { width: sample.width || UNKNOWN_SIZE, height: sample.height || UNKNOWN_SIZE };
    return new CellGrid(axis, lanes, cell, { width: this.#spaceX, height: this.#spaceY });
  }

  /** A list without a size of its own takes the room of its cells, an empty one none. */
  #measure(axis: Axis, repeat: number): number {
    const grid = this.#grid;
    if (!grid) return 0;
    return repeat || axis !== grid.axis ? grid.lengthOf(repeat || 1, axis) : grid.lengthWith(this.#records.length);
  }

  /** Takes other records, and leaves what is selected and what is seen where they are. */
  #followInto(given: readonly Entry<C>[], followed: FollowedEntries<Entry<C>>): void {
    this.#rewind();
    const from = this.scrollBar.value;
    const { first, end } = this.#range(this.#grid);
    const inSight = Array.from({ length: end - first }, (_, place) => first + place);
    const seen = inSight.map(place => followed.keyAt(place));
    const taken = followed.take(given, this.intSelectIndex, inSight, from === 0);
    this.#records = taken.records;
    this.intSelectIndex = taken.selected;
    const grid = this.#grid;
    if (!grid) return;
    this.#scrollOn(taken, from, grid);
    if (!this.isHeld || !this.displayed) return;
    const shift = Math.round((this.scrollBar.value - from) / grid.startOf(grid.lanes)) * grid.lanes;
    const now = inSight.map(place => followed.keyAt(place + shift));
    if (now.some((key, row) => key !== undefined && key !== seen[row])) this.#movedAt = clock.steady();
  }

  #scrollOn({ records, selected, isAnew, isOpening, anchor }: Followed<Entry<C>>, from: number, grid: CellGrid): void {
    const { top } = this.#followed!.opening;
    if (isOpening && top) return void this.scrollTo(top(records));
    const to = anchor ? from + grid.startOf(anchor.now) - grid.startOf(anchor.before) : isOpening ? 0 : from;
    if (to !== from) this.scrollBar.value = to;
    if (isAnew) this.reveal(selected);
  }

  #goOn(): void {
    if (this.#followed) this.#followed.startsOver = false;
  }

  #open(): void {
    this.#rewind();
    this.startOver();
  }

  /** It does not scroll back at once: off the stage, the cells that this brings in would play for nobody. */
  #forget(): void {
    this.startOver();
    this.intSelectIndex = -1;
    this.#mustRewind = true;
  }

  #rewind(): void {
    if (this.#mustRewind) this.scrollBar.value = 0;
    this.#mustRewind = false;
  }

  #inSight(): [number, C][] {
    this.#catchUp();
    return [...this.#shown].sort(([a], [b]) => a - b);
  }

  #catchUp(): void {
    this.settle();
    later.runNow(this, this.#update);
  }

  /** Builds what has come into sight from what has left it. */
  #update(): void {
    const grid = this.#grid;
    const { first, end } = this.#range(grid);
    const free = this.#takeOut(first, end);
    const stale = this.#stale;
    const moved = grid?.key !== this.#placedBy;
    this.#stale = false;
    this.#placedBy = grid?.key;
    for (let index = first; index < end; index++) {
      const known = this.#shown.get(index);
      const cell = known ?? this.#putIn(free, index);
      if (!known || moved) grid!.put(cell, index);
      if (!known || stale) this.#render(cell, index);
    }
    for (const cell of free) cell.removeSelf();
    this.#spare.push(...free);
    if (this.#spaceX < 0 || this.#spaceY < 0) this.#stackCells();
  }

  #range(grid: CellGrid | undefined): { first: number; end: number } {
    if (!grid) return { first: 0, end: 0 };
    const start = this.scrollBar.value;
    const { first, end } = grid.between(start, start + this[grid.axis.size]);
    return { first, end: Math.min(end, this.#records.length) };
  }

  /** The cells that are out of sight now. */
  #takeOut(first: number, end: number): C[] {
    const out = [...this.#shown].filter(([index]) => index < first || index >= end);
    for (const [index] of out) this.#shown.delete(index);
    return out.map(([, cell]) => cell);
  }

  #putIn(free: C[], index: number): C {
    const cell = free.pop() ?? this.#spare.pop() ?? this.createCell();
    this.#shown.set(index, cell);
    if (cell.parent !== this.content) this.content.addChild(cell);
    return cell;
  }

  /**
   * What scrolls in a cell begins at its start with another entry. A cell that cannot show its record does not keep the
   * others from showing theirs.
   */
  #render(cell: C, index: number): void {
    const entry = this.#followed?.keyAt(index) ?? index;
    if (this.#entries.get(cell) !== entry) rewind(cell);
    this.#entries.set(cell, entry);
    attempt(() => this.renderCell(cell, index));
  }

  /** Cells that overlap lie above those before them. */
  #stackCells(): void {
    this.content.orderChildren([...this.#shown].sort(([a], [b]) => a - b).map(([, cell]) => cell));
  }

  #mark(index: number): void {
    const box = this.#shown.get(index)?.childNamed('selectBox');
    if (box) box.visible = index === this.#selected;
  }
}
