import { ACROSS, type Axis, DOWN, isPinned, lengthOf, putAt } from '../display/axis';
import type { DisplayNode } from '../display/DisplayNode';
import { Box } from './Box';

/**
 * Puts its children one behind the other, in their order. Hidden ones take no room; those that edges hold in the
 * line's direction stand where these put them.
 */
export abstract class LineBox extends Box {
  #space = 0;
  #arranged = true;
  #arranging = false;

  /** Between two children. */
  get space(): number {
    return this.#space;
  }
  set space(value: number) {
    this.#space = value;
    this.resized();
  }

  protected abstract get axis(): Axis;
  /** Where children stand across the line: 0 to 1 of the free room, or undefined to leave them where they are. */
  protected abstract get sideShare(): number | undefined;

  protected override resized(): void {
    this.#arranged = false;
    super.resized();
  }

  protected override childResized(): void {
    if (!this.#arranging) this.resized();
  }

  protected override measureWidth(): number {
    return this.axis === ACROSS ? this.#lineLength() : (this.#sideLength() ?? super.measureWidth());
  }
  protected override measureHeight(): number {
    return this.axis === DOWN ? this.#lineLength() : (this.#sideLength() ?? super.measureHeight());
  }

  protected override arrangeChildren(): void {
    if (this.#arranged) return;
    this.#arranged = this.#arranging = true;
    this.#placeInLine();
    this.#placeAcross();
    this.#arranging = false;
  }

  protected override fit(): void {
    super.fit();
    this.arrangeChildren();
  }

  get #line(): DisplayNode[] {
    return this.children.filter(child => child.visible && !isPinned(child, this.axis));
  }

  #lineLength(): number {
    const line = this.#line;
    const gaps = Math.max(line.length - 1, 0) * this.#space;
    return line.reduce((length, child) => length + lengthOf(child, this.axis), gaps);
  }

  #sideLength(): number | undefined {
    if (this.sideShare === undefined) return undefined;
    const side = this.#side;
    return Math.max(0, ...this.#line.filter(child => !isPinned(child, side)).map(child => lengthOf(child, side)));
  }

  get #side(): Axis {
    return this.axis === DOWN ? ACROSS : DOWN;
  }

  #placeInLine(): void {
    let start = 0;
    for (const child of this.#line) {
      putAt(child, this.axis, start);
      start += lengthOf(child, this.axis) + this.#space;
    }
  }

  #placeAcross(): void {
    const share = this.sideShare;
    if (share === undefined) return;
    const side = this.#side;
    const room = this[side.size];
    for (const child of this.#line) {
      if (!isPinned(child, side)) putAt(child, side, Math.floor((room - lengthOf(child, side)) * share));
    }
  }
}
