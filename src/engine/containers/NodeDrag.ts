import { ACROSS, type Axis, DOWN, lengthOf } from '../display/axis';
import type { DisplayNode } from '../display/DisplayNode';
import { pointer } from '../display/Pointer';
import type { Rect } from '../display/Rect';

/** Takes a node off the edges that hold it; it stays where it is. */
function unpin(node: DisplayNode): void {
  const { x, y } = node;
  for (const pin of [...ACROSS.pins, ...DOWN.pins]) if (node[pin] !== undefined) node[pin] = undefined;
  node.move(x, y);
}

/**
 * Lets a node follow the pointer until that is let go or the page loses the focus. The node keeps its place under the
 * pointer, stays inside an area of its parent if one is given, and takes no pointer events meanwhile.
 */
export class NodeDrag {
  readonly #node: DisplayNode;
  readonly #area: Rect | undefined;
  readonly #grip: { x: number; y: number };
  readonly #tookPointer: boolean;
  #active = true;

  constructor(node: DisplayNode, area?: Rect) {
    this.#node = node;
    this.#area = area;
    unpin(node);
    const at = this.#pointerInParent();
    this.#grip = { x: node.x - at.x, y: node.y - at.y };
    this.#tookPointer = node.mouseEnabled;
    pointer.on('move', this, this.#follow).on('release', this, this.stop);
    node.on('leave', this, this.stop);
  }

  stop(): void {
    if (!this.#active) return;
    this.#active = false;
    pointer.offCaller(this);
    this.#node.offCaller(this);
    this.#node.mouseEnabled = this.#tookPointer;
  }

  #pointerInParent(): { x: number; y: number } {
    return this.#node.parent?.fromStage(pointer) ?? pointer;
  }

  #follow(): void {
    pointer.dragging = true;
    this.#node.mouseEnabled = false;
    const at = this.#pointerInParent();
    this.#node.move(this.#within(at.x + this.#grip.x, ACROSS), this.#within(at.y + this.#grip.y, DOWN));
  }

  #within(place: number, axis: Axis): number {
    if (!this.#area) return place;
    const length = lengthOf(this.#node, axis);
    const before = this.#node[axis.anchor] * length;
    const start = this.#area[axis.place];
    const last = start + this.#area[axis.size] - length;
    return Math.max(Math.min(place - before, last), start) + before;
  }
}
