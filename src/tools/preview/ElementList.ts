/*
 * Shows a tree in a flat list by giving each row a depth. `#rows` holds the truth: `#splice`
 * changes it and hands the list a copy. Entering the stage starts again from a single row, the
 * stage itself.
 */
import { type DisplayNode, stage } from '#engine';
import { ElementListUI } from '#tools/ui/ElementListUI';
import type { ElementRowUI } from '#tools/ui/ElementRowUI';

interface Row {
  readonly node: DisplayNode;
  readonly depth: number;
}

const INDENT = 20;
const BOX_WIDTH = 30;

/** The display tree as it is now. Selecting a row lists its children; a tick hides its node. */
export class ElementList extends ElementListUI {
  readonly #rows: Row[] = [];

  constructor() {
    super();
    this.list.renderHandler = (cell, index) => this.#draw(cell, this.#rows[index]!);
    this.list.selectHandler = index => index >= 0 && this.#expand(index);
    this.on('enter', this, () => this.#splice(this.#rows.length, 0, [{ node: stage, depth: 0 }]));
  }

  #draw({ chk, lbl }: ElementRowUI, { node, depth }: Row): void {
    chk.x = depth * INDENT;
    chk.selected = !node.visible;
    chk.clickHandler = () => node !== stage && (node.visible = !chk.selected);
    lbl.x = chk.x + BOX_WIDTH;
    lbl.text = node.constructor.name + (node.name && `(${node.name})`);
  }

  #expand(index: number): void {
    const { node, depth } = this.#rows[index]!;
    let end = index + 1;
    // Finds the end of the old descendants. With depths 0, 1, 2, 2, 1 and index 1, `end` stops at
    // 4 and two rows are replaced. Past the last row the depth counts as 0, which ends the loop.
    while ((this.#rows[end]?.depth ?? 0) > depth) end++;
    this.#splice(
      index + 1,
      end - index - 1,
      node.children.map(child => ({ node: child, depth: depth + 1 })),
    );
  }

  #splice(start: number, count: number, rows: readonly Row[]): void {
    this.#rows.splice(start, count, ...rows);
    this.list.array = [...this.#rows];
  }
}
