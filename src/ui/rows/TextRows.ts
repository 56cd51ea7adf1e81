import { Panel, VBox, type View } from '#engine';

/**
 * Rows of text, each as tall as what it shows, which scroll. All of them exist, so it is for some dozens; the rows of a
 * list are of one height.
 */
export class TextRows<C extends View = View> extends Panel {
  cell: (new () => C) | undefined;
  readonly #column = this.addChild(new VBox());

  constructor() {
    super();
    this.vScrollBarSkin = '';
  }

  /** Between two rows. */
  get space(): number {
    return this.#column.space;
  }
  set space(value: number) {
    this.#column.space = value;
  }

  get rows(): readonly C[] {
    return this.#column.children as readonly unknown[] as readonly C[];
  }

  /** Makes a row for each record, and begins at the top. */
  show(records: readonly C['dataSource'][]): void {
    for (const row of [...this.rows]) row.destroy();
    for (const record of records) this.#column.addChild(new this.cell!()).dataSource = record;
    this.scrollTo(0, 0);
  }
}
