import type { PointData } from 'pixi.js';
import { later } from '../time/Later';
import { ACROSS, type Axis, DOWN } from './axis';
import { DrawnNode } from './DrawnNode';
import { HitArea } from './HitArea';
import type { PointerInfo } from './Pointer';
import type { Rect } from './Rect';

type Edge = Axis['pins'][number];
const ORIGIN = { x: 0, y: 0 };

/**
 * A box on the display list: place, size, looks and what it takes from the pointer.
 *
 * Width and height are its layout size and never scale what it shows. Writes are put off to the end of the
 * frame, reads are always right.
 */
export class DisplayNode extends DrawnNode {
  /** Shown when the node is clicked: an HTML text, or a handler that shows the tip itself. */
  tooltip: unknown = null;

  /** Distances to the parent's edges and middle. Two opposite ones stretch; undefined lets go. */
  declare left: number | undefined;
  declare right: number | undefined;
  declare top: number | undefined;
  declare bottom: number | undefined;
  declare centerX: number | undefined;
  declare centerY: number | undefined;
  static {
    for (const edge of [...ACROSS.pins, ...DOWN.pins]) {
      Object.defineProperty(this.prototype, edge, {
        get(this: DisplayNode) {
          return this.#edges?.[edge];
        },
        set(this: DisplayNode, value: number | undefined) {
          this.#pin(edge, value);
        },
      });
    }
  }

  #edges?: Partial<Record<Edge, number>>;
  #x = 0;
  #y = 0;
  #width: number | undefined;
  #height: number | undefined;
  #stretchedWidth: number | undefined;
  #stretchedHeight: number | undefined;
  #anchorX = 0;
  #anchorY = 0;
  #pivotX = 0;
  #pivotY = 0;
  #unsettled = false;
  #resized = false;
  #shownWidth = 0;
  #shownHeight = 0;
  #through = false;
  #area: HitArea | null = null;

  get x(): number {
    this.#settlePlace();
    return this.#x;
  }
  set x(value: number) {
    if (value === this.#x) return;
    this.#x = value;
    this.#placed(ACROSS.pins);
  }
  get y(): number {
    this.#settlePlace();
    return this.#y;
  }
  set y(value: number) {
    if (value === this.#y) return;
    this.#y = value;
    this.#placed(DOWN.pins);
  }

  /** What was set, else what opposite edges leave, else the content's size. Undefined sets it free again. */
  get width(): number {
    this.#settlePlace();
    return this.#width ?? this.#stretchedWidth ?? this.measureWidth();
  }
  set width(value: number | undefined) {
    if (value === this.#width) return;
    this.#width = value;
    this.resized();
  }
  get height(): number {
    this.#settlePlace();
    return this.#height ?? this.#stretchedHeight ?? this.measureHeight();
  }
  set height(value: number | undefined) {
    if (value === this.#height) return;
    this.#height = value;
    this.resized();
  }

  /** Whether a size was given, by a number or by opposite edges. */
  get hasWidth(): boolean {
    return this.#width !== undefined || (this.#edges?.left !== undefined && this.#edges.right !== undefined);
  }
  get hasHeight(): boolean {
    return this.#height !== undefined || (this.#edges?.top !== undefined && this.#edges.bottom !== undefined);
  }

  size(width: number, height: number): this {
    this.width = width;
    this.height = height;
    return this;
  }

  move(x: number, y: number): this {
    this.x = x;
    this.y = y;
    return this;
  }

  /** The point that stands at x and y, as a share of the size. */
  get anchorX(): number {
    return this.#anchorX;
  }
  set anchorX(value: number) {
    this.#anchorX = value;
    this.refit();
  }
  get anchorY(): number {
    return this.#anchorY;
  }
  set anchorY(value: number) {
    this.#anchorY = value;
    this.refit();
  }

  /** The point that stands at x and y, in pixels. It adds to the anchor. */
  get pivotX(): number {
    return this.#pivotX;
  }
  set pivotX(value: number) {
    this.#pivotX = value;
    this.refit();
  }
  get pivotY(): number {
    return this.#pivotY;
  }
  set pivotY(value: number) {
    this.#pivotY = value;
    this.refit();
  }

  get scaleX(): number {
    return this.surface.scale.x;
  }
  set scaleX(value: number) {
    if (value === this.surface.scale.x) return;
    this.surface.scale.x = value;
    this.#scaled();
  }
  get scaleY(): number {
    return this.surface.scale.y;
  }
  set scaleY(value: number) {
    if (value === this.surface.scale.y) return;
    this.surface.scale.y = value;
    this.#scaled();
  }
  scale(both: number): this {
    this.scaleX = both;
    this.scaleY = both;
    return this;
  }

  /** Degrees, clockwise. */
  get rotation(): number {
    return this.surface.angle;
  }
  set rotation(value: number) {
    this.surface.angle = value;
  }

  /** Lets the pointer through wherever no child is hit. */
  get mouseThrough(): boolean {
    return this.#through;
  }
  set mouseThrough(value: boolean) {
    this.#through = value;
  }

  /** Where the node itself can be hit, instead of its whole box. */
  get hitArea(): HitArea | Rect | null {
    return this.#area;
  }
  set hitArea(value: HitArea | Rect | null) {
    this.#area = value === null || value instanceof HitArea ? value : new HitArea([value]);
  }

  /** From the node's own pixels to those of its topmost ancestor: the stage's, when it is displayed. */
  toStage(point: PointData): { x: number; y: number } {
    const place = { x: point.x, y: point.y };
    this.#settlePath();
    for (let node: DisplayNode | null = this; node?.parent; node = node.parent) {
      node.surface.updateLocalTransform();
      node.surface.localTransform.apply(place, place as never);
    }
    return place;
  }

  /** From the pixels of the topmost ancestor to the node's own. */
  fromStage(point: PointData): { x: number; y: number } {
    const place = this.parent ? this.parent.fromStage(point) : { x: point.x, y: point.y };
    if (!this.parent) return place;
    this.settle();
    this.surface.updateLocalTransform();
    this.surface.localTransform.applyInverse(place, place as never);
    return place;
  }

  takesPoint(x: number, y: number): boolean {
    if (this.#through) return false;
    if (this.#area) return this.#area.contains(x, y);
    return x >= 0 && y >= 0 && x < this.width && y < this.height;
  }

  /** Takes the node and all below it off for good. Late writes to it do no harm. */
  destroy(): void {
    this.removeSelf();
    for (const child of [...this.children]) child.destroy();
    this.undraw();
    this.destroyed();
    this.offAll();
    later.clear(this);
  }

  /** Hook: a pointer event has reached the node. Its listeners hear it afterwards. */
  protected pointed(_event: PointerInfo): void {}

  /** Hook: let go of what the node holds. */
  protected destroyed(): void {}

  /** Size of the content. Children pinned right, below or in the middle follow the size and do not make it. */
  protected measureWidth(): number {
    let width = 0;
    for (const child of this.children) {
      if (!child.visible || child.right !== undefined || child.centerX !== undefined) continue;
      width = Math.max(width, child.x + (1 - child.anchorX) * child.width * child.scaleX);
    }
    return width;
  }
  protected measureHeight(): number {
    let height = 0;
    for (const child of this.children) {
      if (!child.visible || child.bottom !== undefined || child.centerY !== undefined) continue;
      height = Math.max(height, child.y + (1 - child.anchorY) * child.height * child.scaleY);
    }
    return height;
  }

  /** Hook: the size stands; fit what the node draws to it. */
  protected fit(): void {}

  /** Says that the size may have changed: pinned children move, parents without a size of their own follow. */
  protected override resized(): void {
    if (!this.#resized) {
      this.#resized = true;
      this.refit();
      for (const child of this.children) if (child.#edges) child.#parentResized();
    }
    this.parent?.childResized();
  }

  /** Hook: a child's place is about to be read. Boxes that place their children do it now, if they have yet to. */
  protected arrangeChildren(): void {}

  /** A box without a size of its own follows. */
  protected override childResized(): void {
    if (!this.#resized && !(this.hasWidth && this.hasHeight)) this.resized();
  }

  protected override joined(): void {
    if (this.#edges) this.#parentResized();
    else this.refit();
  }

  /** Applies place and size now instead of at the end of the frame. */
  settle(): void {
    later.runNow(this, this.#settleAll);
  }

  /** Settles all that makes the node's place on the stage, from the top down. */
  #settlePath(): void {
    const { parent } = this;
    if (parent) parent.#settlePath();
    this.settle();
  }

  /** What opposite edges stretch has another size too, and so may have what is in it. */
  #parentResized(): void {
    const { left, right, top, bottom } = this.#edges!;
    const isStretched = (left !== undefined && right !== undefined) || (top !== undefined && bottom !== undefined);
    if (isStretched) this.resized();
    else this.refit();
  }

  #pin(edge: Edge, value: number | undefined): void {
    const edges = (this.#edges ??= {});
    if (value === undefined || Number.isNaN(value)) delete edges[edge];
    else edges[edge] = value;
    this.#stretchedWidth = this.#stretchedHeight = undefined;
    if (!Object.keys(edges).length) this.#edges = undefined;
    this.resized();
  }

  /** A pinned node stands where it is put until its layout changes, so that it can be moved and shaken. */
  #placed(pins: readonly Edge[]): void {
    const edges = this.#edges;
    if (!this.#unsettled) this.surface.position.set(this.#x, this.#y);
    if (!edges || pins.every(edge => edges[edge] === undefined)) this.parent?.childResized();
  }

  #scaled(): void {
    if (this.#edges) this.#parentResized();
    this.parent?.childResized();
  }

  protected override refit(): void {
    if (this.#unsettled) return;
    this.#unsettled = true;
    later.add(this, this.#settleAll);
  }

  /** Works out where edges put the node. Needs no drawing, so reads can afford it. */
  #settlePlace(): void {
    const edges = this.#edges;
    const { parent } = this;
    parent?.arrangeChildren();
    if (!this.#unsettled || !edges || !parent) return;
    this.#unsettled = false;
    const { left, right, top, bottom, centerX, centerY } = edges;
    const scaleX = Math.abs(this.scaleX) || 1;
    const scaleY = Math.abs(this.scaleY) || 1;
    if (left !== undefined && right !== undefined) this.#stretchedWidth = (parent.width - left - right) / scaleX;
    if (top !== undefined && bottom !== undefined) this.#stretchedHeight = (parent.height - top - bottom) / scaleY;
    if (left !== undefined || right !== undefined || centerX !== undefined) {
      const width = this.width * scaleX;
      const start =
        left ?? (right !== undefined ? parent.width - right - width : (parent.width - width) / 2 + centerX!);
      this.#x = start + this.#anchorX * width;
    }
    if (top !== undefined || bottom !== undefined || centerY !== undefined) {
      const height = this.height * scaleY;
      const start =
        top ?? (bottom !== undefined ? parent.height - bottom - height : (parent.height - height) / 2 + centerY!);
      this.#y = start + this.#anchorY * height;
    }
    this.#unsettled = true;
  }

  #settleAll(): void {
    this.#settlePlace();
    this.#unsettled = this.#resized = false;
    this.fit();
    const { surface } = this;
    const shift = (this.clipShifts && this.clip) || ORIGIN;
    surface.position.set(this.#x, this.#y);
    const anchoredX = this.#anchorX && this.#anchorX * this.width;
    const anchoredY = this.#anchorY && this.#anchorY * this.height;
    surface.pivot.set(anchoredX + this.#pivotX + shift.x, anchoredY + this.#pivotY + shift.y);
    if (this.has('resize') || (this.hasWidth && this.hasHeight)) this.#raiseResize();
  }

  #raiseResize(): void {
    const { width, height } = this;
    if (width === this.#shownWidth && height === this.#shownHeight) return;
    this.#shownWidth = width;
    this.#shownHeight = height;
    this.raise('resize');
  }
}
