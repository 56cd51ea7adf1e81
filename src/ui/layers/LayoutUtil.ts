import { type DisplayNode, timers } from '#engine';
import { PinnedControl, windowOf } from './PinnedControl';

interface Size {
  readonly width: number;
  readonly height: number;
}

interface Place {
  x: number;
  y: number;
}

interface SymmetricRows {
  readonly centreX: number;
  readonly top: number;
  readonly perRow: number;
  readonly gapX: number;
  readonly gapY: number;
}

/** Values by position: something of the caller's, then x, y, width and height. */
export type PlacedRecord = [unknown, number, number, number, number, ...unknown[]];

/** Fills each row alternately on the left and on the right of its middle. The first of an odd row stands in it. */
function symmetricPlaces(sizes: readonly Size[], { centreX, top, perRow, gapX, gapY }: SymmetricRows): Place[] {
  let left = 0;
  let right = 0;
  return sizes.map(({ width, height }, index) => {
    const inRow = index % perRow;
    const y = top + Math.floor(index / perRow) * (height + gapY);
    if (inRow === 0) {
      left = centreX - gapX / 2;
      right = centreX + gapX / 2;
    }
    if (inRow === 0 && perRow % 2 === 1) {
      left = centreX - width / 2 - gapX;
      right = centreX + width / 2 + gapX;
      return { x: centreX - width / 2, y };
    }
    if (inRow % 2 === perRow % 2) {
      const x = left - width;
      left = x - gapX;
      return { x, y };
    }
    const x = right;
    right += width + gapX;
    return { x, y };
  });
}

/** Arranges controls in rows, columns and grids, and puts one over a window that holds another. */
export class LayoutUtil {
  /** A column of all children, or from "bottom" up one of the visible children, the last at the bottom. */
  static layoutVectical(box: DisplayNode, gap = 0, start = 0, from = 'top'): void {
    if (from !== 'top') {
      LayoutUtil.layoutListVectical([...box.children].reverse(), gap, start);
      return;
    }
    let edge = start;
    for (const child of box.children) {
      child.y = edge;
      edge += child.height + gap;
    }
  }

  /** A row of all children. Gives its right end. */
  static layoutHorizontal(box: DisplayNode, gap = 0, start = 0, valign = 'top'): number {
    const share = { top: 0, middle: 0.5 }[valign] ?? 1;
    let end = start - gap;
    for (const child of box.children) {
      child.x = end + gap;
      child.y = Math.trunc((box.height - child.height) * share);
      end = child.x + child.width;
    }
    return box.numChildren ? end : start;
  }

  /** A row of the visible ones among square controls: their height is the step. */
  static layoutHorizontal1(list: readonly DisplayNode[], gap = 0, start = 0, from = 'right'): void {
    let edge = start;
    for (const control of list) {
      if (!control.visible) continue;
      const { height } = control;
      control.x = from === 'left' ? edge : edge - height;
      edge = from === 'left' ? edge + height + gap : control.x - gap;
    }
  }

  /** A column of the visible ones, from `start` up unless it begins at the "top". */
  static layoutListVectical(list: readonly DisplayNode[], gap = 0, start = 0, from = 'bottom'): void {
    let edge = start;
    for (const control of list) {
      if (!control.visible) continue;
      const { height } = control;
      control.y = from === 'top' ? edge : edge - height;
      edge = from === 'top' ? edge + height + gap : control.y - gap;
    }
  }

  /** Rows of the visible children, beginning in the corner that `h` and `v` name. */
  static layoutGrid(
    box: DisplayNode,
    perRow: number,
    gapX = 0,
    gapY = 0,
    h = 'left',
    v = 'top',
    includeHidden = false,
  ): void {
    let end = 0;
    const shown = box.children.filter(child => includeHidden || child.visible);
    for (const [slot, child] of shown.entries()) {
      const { width, height } = child;
      const row = Math.floor(slot / perRow);
      const column = slot % perRow;
      const fromLeft = column ? end + gapX : 0;
      const fromTop = row * (height + gapY);
      child.x = h === 'left' ? fromLeft : box.width - (column + 1) * width - column * gapX;
      child.y = v === 'top' ? fromTop : box.height - height - fromTop;
      end = fromLeft + width;
    }
  }

  /** Rows of the visible ones, each in steps of its own size. Gives how many there are. */
  static layoutGrid2(
    box: DisplayNode | null | undefined,
    list: readonly DisplayNode[] | null | undefined,
    perRow: number,
    gapX = 0,
    gapY = 0,
    x0 = 0,
    y0 = 0,
    includeHidden = false,
  ): number {
    if (!box || !list) return 0;
    const shown = list.filter(control => includeHidden || control.visible);
    for (const [slot, control] of shown.entries()) {
      control.x = x0 + (slot % perRow) * (control.width + gapX);
      control.y = y0 + Math.floor(slot / perRow) * (control.height + gapY);
    }
    return shown.length;
  }

  /** Rows of a box's children round a vertical line. */
  static layoutSymmetry(box: DisplayNode, centreX: number, perRow: number, gapX: number, gapY: number): void {
    const places = symmetricPlaces(box.children, { centreX, top: 0, perRow, gapX, gapY });
    for (const [index, place] of places.entries()) Object.assign(box.children[index]!, place);
  }

  /** The same for records, which take their places as values. A width and height that are given count for all. */
  static layoutSymmetry2(
    records: readonly PlacedRecord[],
    centreX: number,
    top: number,
    perRow: number,
    gapX = 1,
    gapY = 1,
    width?: number,
    height?: number,
  ): void {
    const sizes = records.map(record => ({ width: width ?? record[3], height: height ?? record[4] }));
    for (const [index, { x, y }] of symmetricPlaces(sizes, { centreX, top, perRow, gapX, gapY }).entries()) {
      records[index]![1] = x;
      records[index]![2] = y;
    }
  }

  /**
   * Puts a control over the window that holds the anchor, at the anchor's place. While there is no such window, it is
   * looked for a few times more.
   */
  static addToPanelTop(control: DisplayNode, anchor: DisplayNode, dx = 0, dy = 0, retries = 5, period = 100): boolean {
    const pin = new PinnedControl(control, anchor, dx, dy);
    const placed = pin.place();
    if (placed) pin.follow(period);
    else if (retries > 0) {
      timers.delay(period, () => LayoutUtil.addToPanelTop(control, anchor, dx, dy, retries - 1, period));
    }
    return placed;
  }

  /** The window that holds a node. */
  static getWindowTopLayer(node: DisplayNode): DisplayNode | null {
    return windowOf(node);
  }
}
