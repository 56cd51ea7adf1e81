import { ACROSS, type Axis, DOWN } from '../display/axis';
import { later } from '../time/Later';
import { Button } from './Button';
import type { Callback } from './Callback';
import { LineBox } from './LineBox';
import { selectIndex } from './selectIndex';

export type Direction = 'horizontal' | 'vertical';

const STYLES = [
  'skin',
  'stateNum',
  'sizeGrid',
  'labelFont',
  'labelSize',
  'labelBold',
  'labelAlign',
  'labelPadding',
  'labelColors',
  'labelStroke',
  'labelStrokeColor',
  'strokeColors',
] as const;

/** A row or column of buttons of which one is selected. Raises "select" with its index. */
export class TabBar extends LineBox {
  /** Runs with the new index, also when the program selects, and with -1 when nothing is selected any more. */
  selectHandler: Callback<[index: number]> = null;

  /** How all buttons look. What is not set stays as the buttons have it. */
  declare skin: string | undefined;
  declare stateNum: number | undefined;
  declare sizeGrid: Button['sizeGrid'] | undefined;
  declare labelFont: string | undefined;
  declare labelSize: number | undefined;
  declare labelBold: boolean | undefined;
  declare labelAlign: Button['labelAlign'] | undefined;
  declare labelPadding: string | undefined;
  declare labelColors: string | undefined;
  declare labelStroke: number | undefined;
  declare labelStrokeColor: string | undefined;
  declare strokeColors: string | undefined;
  static {
    this.passOn(STYLES);
  }

  readonly #styles: Record<string, unknown> = {};
  #items: Button[] = [];
  #labels = '';
  #selected = -1;
  #direction: Direction = 'horizontal';

  /** One button for each, joined by commas or as a list. Another number of them may be set at any time. */
  get labels(): string {
    return this.#labels;
  }
  set labels(value: string | readonly string[]) {
    const list = typeof value === 'string' ? value.split(',') : value;
    const labels = value === '' ? [] : list;
    this.#labels = labels.join();
    this.#provideItems(labels.length);
    this.#items.forEach((item, index) => {
      item.label = labels[index]!;
    });
    this.intSelectIndex = this.#selected < labels.length ? this.#selected : -1;
    this.restyle();
  }

  get items(): readonly Button[] {
    return this.#items;
  }

  get direction(): Direction {
    return this.#direction;
  }
  set direction(value: Direction) {
    this.#direction = value;
    this.resized();
  }

  /** -1 selects nothing. The index that is selected already does nothing. */
  get selectedIndex(): number {
    return this.#selected;
  }
  set selectedIndex(value: number) {
    selectIndex(this, value);
  }

  /** Selects without telling anybody. */
  get intSelectIndex(): number {
    return this.#selected;
  }
  set intSelectIndex(value: number) {
    this.#selected = value;
    this.#items.forEach((item, index) => {
      item.selected = index === value;
    });
  }

  /** Gives the bar properties that all its buttons take over. Subclasses declare them with their types. */
  protected static passOn(styles: readonly string[]): void {
    for (const style of styles) {
      Object.defineProperty(this.prototype, style, {
        get(this: TabBar) {
          return this.#styles[style];
        },
        set(this: TabBar, value: unknown) {
          this.#styles[style] = value;
          this.restyle();
        },
      });
    }
  }

  /** Applies the look to all buttons before the frame is drawn. */
  protected restyle(): void {
    later.add(this, this.#styleItems);
    this.resized();
  }

  /** Hook: makes a button. */
  protected makeItem(): Button {
    return new Button();
  }

  /** Hook: gives a button its look. */
  protected styleItem(item: Button, _index: number): void {
    for (const [style, value] of Object.entries(this.#styles)) {
      if (value !== undefined) Object.assign(item, { [style]: value });
    }
  }

  protected override get axis(): Axis {
    return this.#direction === 'horizontal' ? ACROSS : DOWN;
  }
  protected override get sideShare(): undefined {
    return undefined;
  }

  protected override measureWidth(): number {
    this.#styleNow();
    return super.measureWidth();
  }
  protected override measureHeight(): number {
    this.#styleNow();
    return super.measureHeight();
  }
  protected override arrangeChildren(): void {
    this.#styleNow();
    super.arrangeChildren();
  }

  #provideItems(count: number): void {
    for (const item of this.#items.splice(count)) item.destroy();
    while (this.#items.length < count) {
      const item = this.addChild(this.makeItem());
      item.on('click', this, this.#pick, [item]);
      this.#items.push(item);
    }
  }

  #pick(item: Button): void {
    this.selectedIndex = this.#items.indexOf(item);
  }

  #styleNow(): void {
    later.runNow(this, this.#styleItems);
  }

  #styleItems(): void {
    this.#items.forEach((item, index) => {
      this.styleItem(item, index);
    });
  }
}
