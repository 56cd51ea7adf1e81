import { Box, Button, type Callback, later, runCallback, type SizeGrid, TextInput } from '#engine';

/** The field reaches under the buttons beside it. */
const OVERLAP = 5;

const between = (low: number, num: number, high: number) => Math.max(low, Math.min(num, high));

/**
 * A whole number between a button that lowers it and one that raises it, beside which may stand others for the least
 * and the most. What is set is brought into the range at the end of the frame.
 */
export class HNumericStepper extends Box {
  /** Stand in for what the outer buttons do. */
  minHandler: Callback = null;
  maxHandler: Callback = null;
  /** Runs when a number was outside the range. */
  limitHandler: Callback = null;
  /** Runs whenever the number has been checked. */
  allChangeHandler: Callback = null;
  /** Runs when the player has changed the number. */
  inputChangeHandler: Callback = null;

  readonly textInput = this.addChild(new TextInput());
  readonly minBtn = this.#makeButton(() => this.#goToLeast());
  readonly #reduceBtn = this.#makeButton(() => this.#take(this.num - 1));
  readonly #addBtn = this.#makeButton(() => this.#take(this.num + 1));
  readonly maxBtn = this.#makeButton(() => this.#goToMost());

  #num = 1;
  #min = 1;
  #max = 99;
  #space = 10;
  #byPlayer = false;

  constructor() {
    super();
    const field = this.textInput;
    Object.assign(field, { color: '#158e25', align: 'center', allowed: '0-9', fontSize: 18 });
    field.on('input', this, () => this.#take(Number.parseInt(field.text, 10)));
    this.InputSizeGrid = '2,2,2,2';
    this.minBtn.visible = this.maxBtn.visible = false;
    this.refresh();
  }

  get num(): number {
    return this.#num;
  }
  set num(value: number) {
    this.#num = value;
    this.refresh();
  }
  get min(): number {
    return this.#min;
  }
  set min(value: number) {
    this.#min = value;
    this.refresh();
  }
  get max(): number {
    return this.#max;
  }
  set max(value: number) {
    this.#max = value;
    this.refresh();
  }

  /** How many pictures the skins of the buttons hold. */
  get stateNum(): number {
    return this.#addBtn.stateNum;
  }
  set stateNum(value: number) {
    for (const button of this.#buttons) button.stateNum = value;
  }
  /** Between an outer button and its neighbour. */
  get space(): number {
    return this.#space;
  }
  set space(value: number) {
    this.#space = value;
    this.resized();
  }

  get reduceSkin(): string {
    return this.#reduceBtn.skin;
  }
  set reduceSkin(value: string) {
    this.#reduceBtn.skin = value;
  }
  get addSkin(): string {
    return this.#addBtn.skin;
  }
  set addSkin(value: string) {
    this.#addBtn.skin = value;
  }
  /** The button for the least number shows once it has a skin, and so does that for the most. */
  get minSkin(): string {
    return this.minBtn.skin;
  }
  set minSkin(value: string) {
    this.minBtn.skin = value;
    this.minBtn.visible = !!value;
  }
  get maxSkin(): string {
    return this.maxBtn.skin;
  }
  set maxSkin(value: string) {
    this.maxBtn.skin = value;
    this.maxBtn.visible = !!value;
  }
  get textInputSkin(): string {
    return this.textInput.skin;
  }
  set textInputSkin(value: string) {
    this.textInput.skin = value;
  }
  /** The edges of the field's skin that keep their size. The text stays within them. */
  get InputSizeGrid(): SizeGrid {
    return this.textInput.sizeGrid;
  }
  set InputSizeGrid(value: SizeGrid) {
    this.textInput.sizeGrid = value;
    this.textInput.padding = `${value}`;
  }

  /** Checks the number and arranges the parts again, before the frame is drawn. */
  refresh(): void {
    later.add(this, this.#check);
    this.resized();
  }

  protected override childResized(): void {
    this.resized();
  }

  protected override measureHeight(): number {
    return this.#reduceBtn.height;
  }

  protected override fit(): void {
    super.fit();
    this.#arrangeAcross();
    for (const child of this.children) child.y = (this.height - child.height) >> 1;
  }

  get #buttons(): readonly Button[] {
    return [this.minBtn, this.#reduceBtn, this.#addBtn, this.maxBtn];
  }

  #makeButton(act: () => void): Button {
    return Object.assign(this.addChild(new Button()), { clickHandler: act });
  }

  /** The player changes the number. */
  #take(num: number): void {
    this.#byPlayer = true;
    this.num = num;
  }

  #goToLeast(): void {
    if (this.minHandler) runCallback(this.minHandler);
    else this.#take(this.min);
  }

  #goToMost(): void {
    if (this.maxHandler) {
      runCallback(this.maxHandler);
      return;
    }
    this.textInput.maxChars = `${this.max}`.length;
    this.#take(this.max);
  }

  #check(): void {
    const asked = this.#num;
    this.#num = Number.isNaN(asked) ? this.min : between(this.min, asked, this.max);
    if (!Number.isNaN(asked) && asked !== this.#num) runCallback(this.limitHandler);
    this.textInput.text = Math.trunc(this.#num);
    runCallback(this.allChangeHandler);
    if (this.#byPlayer) runCallback(this.inputChangeHandler);
    this.#byPlayer = false;
  }

  #arrangeAcross(): void {
    const { textInput, minBtn, maxBtn, width, space } = this;
    const [reduce, add] = [this.#reduceBtn, this.#addBtn];
    const before = minBtn.visible ? minBtn.width + space : 0;
    const after = maxBtn.visible ? maxBtn.width + space : 0;
    const overlap = before || after ? 2 * OVERLAP : 0;
    reduce.x = before;
    textInput.x = before + reduce.width - OVERLAP;
    textInput.size(width - before - after - reduce.width - add.width + overlap, reduce.height - 2 * OVERLAP);
    add.x = textInput.x + textInput.width - OVERLAP + (after && !before ? space : 0);
    maxBtn.x = width - maxBtn.width;
  }
}
