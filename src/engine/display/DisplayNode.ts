import { AlphaMask, type BLEND_MODES, Container, Graphics, type PointData } from 'pixi.js';
import { later } from '../time/Later';
import { DrawList } from './DrawList';
import { flatFilter, greyFilter, type NodeFilter } from './Filters';
import { HitArea } from './HitArea';
import type { PointerInfo } from './Pointer';
import { TreeNode } from './TreeNode';

const EDGES = ['left', 'right', 'top', 'bottom', 'centerX', 'centerY'] as const;
type Edge = (typeof EDGES)[number];
const ACROSS: readonly Edge[] = ['left', 'right', 'centerX'];
const DOWN: readonly Edge[] = ['top', 'bottom', 'centerY'];

export interface Rect {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

/**
 * A box on the display list: place, size, looks and what it takes from the pointer.
 *
 * Width and height are its layout size and never scale what it shows. Writes are put off to the end of the
 * frame, reads are always right.
 */
export class DisplayNode extends TreeNode {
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
    for (const edge of EDGES) {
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
  #drawing?: DrawList;
  #through = false;
  #area: HitArea | null = null;
  #clip: Rect | null = null;
  #clipShifts = false;
  #clipShape?: Graphics;
  #filters: readonly NodeFilter[] = [];
  #gray = false;
  #disabled = false;
  #takesPointer = true;
  #mask: DisplayNode | null = null;
  #maskEffect?: AlphaMask;
  /** Holds a mask that stands nowhere else. */
  #maskPlace?: Container;
  #cached = false;

  get x(): number {
    this.#settlePlace();
    return this.#x;
  }
  set x(value: number) {
    if (value === this.#x) return;
    this.#x = value;
    this.#placed(ACROSS);
  }
  get y(): number {
    this.#settlePlace();
    return this.#y;
  }
  set y(value: number) {
    if (value === this.#y) return;
    this.#y = value;
    this.#placed(DOWN);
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
    this.#settleLater();
  }
  get anchorY(): number {
    return this.#anchorY;
  }
  set anchorY(value: number) {
    this.#anchorY = value;
    this.#settleLater();
  }

  /** The point that stands at x and y, in pixels. It adds to the anchor. */
  get pivotX(): number {
    return this.#pivotX;
  }
  set pivotX(value: number) {
    this.#pivotX = value;
    this.#settleLater();
  }
  get pivotY(): number {
    return this.#pivotY;
  }
  set pivotY(value: number) {
    this.#pivotY = value;
    this.#settleLater();
  }

  get scaleX(): number {
    return this.surface.scale.x;
  }
  set scaleX(value: number) {
    this.surface.scale.x = value;
    this.#moved();
  }
  get scaleY(): number {
    return this.surface.scale.y;
  }
  set scaleY(value: number) {
    this.surface.scale.y = value;
    this.#moved();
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
  get alpha(): number {
    return this.surface.alpha;
  }
  set alpha(value: number) {
    this.surface.alpha = value;
  }
  get visible(): boolean {
    return this.surface.visible;
  }
  set visible(value: boolean) {
    if (value === this.surface.visible) return;
    this.surface.visible = value;
    this.parent?.childResized();
  }
  /** "destination-out" erases what lies below, down to the nearest cached node. */
  get blendMode(): BLEND_MODES {
    return this.surface.blendMode;
  }
  set blendMode(value: BLEND_MODES | 'destination-out') {
    this.surface.blendMode = value === 'destination-out' ? 'erase' : value;
  }

  /** On the stage, and no ancestor hides it. */
  get displayed(): boolean {
    for (let node: DisplayNode | null = this; node; node = node.parent) if (!node.visible) return false;
    return this.onStage;
  }

  /** Without it neither the node nor anything in it takes the pointer. */
  get mouseEnabled(): boolean {
    return this.#takesPointer;
  }
  set mouseEnabled(value: boolean) {
    this.#takesPointer = value;
    this.#applyPointer();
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

  /** A disabled control is grey and takes no clicks. */
  get disabled(): boolean {
    return this.#disabled;
  }
  set disabled(value: boolean) {
    this.#disabled = value;
    this.#applyPointer();
    this.#applyFilters();
  }

  /** Grey, but still clickable. */
  get gray(): boolean {
    return this.#gray;
  }
  set gray(value: boolean) {
    this.#gray = value;
    this.#applyFilters();
  }

  get filters(): readonly NodeFilter[] {
    return this.#filters;
  }
  set filters(value: readonly NodeFilter[] | null) {
    this.#filters = value ?? [];
    this.#applyFilters();
  }

  /** Only what lies inside it is seen, and can be hit. In the node's own pixels. */
  get clip(): Rect | null {
    return this.#clip;
  }
  set clip(value: Rect | null) {
    this.#clip = value;
    this.#applyClip();
  }
  /** Moves the clipped part to the node's origin, as scrolling does. */
  get clipShifts(): boolean {
    return this.#clipShifts;
  }
  set clipShifts(value: boolean) {
    this.#clipShifts = value;
    this.#settleLater();
  }

  /** Shows the node only where another one is drawn. One without a parent lies in the node's own pixels. */
  get mask(): DisplayNode | null {
    return this.#mask;
  }
  set mask(value: DisplayNode | null) {
    if (value === this.#mask) return;
    this.#unmask();
    this.#mask = value;
    if (!value) return;
    if (!value.parent) (this.#maskPlace ??= this.addBack(new Container())).addChild(value.surface);
    this.#maskEffect = new AlphaMask({ mask: value.surface });
    this.surface.setMask({ channel: 'alpha' });
    this.surface.addEffect(this.#maskEffect);
  }

  /** Draws the node and its children into one picture, so that blend modes in it act on that picture alone. */
  get cached(): boolean {
    return this.#cached;
  }
  set cached(value: boolean) {
    this.#cached = value;
    this.#applyFilters();
  }

  /** Live draw commands, under the children. */
  get graphics(): DrawList {
    this.#drawing ??= this.addBack(new DrawList());
    return this.#drawing;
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
    this.surface.filters = [];
    this.#clipShape?.destroy();
    this.#clipShape = undefined;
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
      this.#settleLater();
      for (const child of this.children) if (child.#edges) child.#parentResized();
    }
    this.parent?.childResized();
  }

  /** Hook: a child's place is about to be read. Boxes that place their children do it now, if they have yet to. */
  protected arrangeChildren(): void {}

  /** Hook: a child has moved or may have another size. */
  protected childResized(): void {
    if (!this.#resized && !(this.hasWidth && this.hasHeight)) this.resized();
  }

  protected override joined(): void {
    this.#settleLater();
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
    else this.#settleLater();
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

  #moved(): void {
    if (this.#edges || this.#unsettled) this.#settleLater();
    else this.surface.position.set(this.#x, this.#y);
    this.parent?.childResized();
  }

  #settleLater(): void {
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
    if (left !== undefined && right !== undefined) this.#stretchedWidth = (parent.width - left - right) / this.scaleX;
    if (top !== undefined && bottom !== undefined) this.#stretchedHeight = (parent.height - top - bottom) / this.scaleY;
    if (left !== undefined || right !== undefined || centerX !== undefined) {
      const width = this.width * Math.abs(this.scaleX);
      const start =
        left ?? (right !== undefined ? parent.width - right - width : (parent.width - width) / 2 + centerX!);
      this.#x = start + this.#anchorX * width;
    }
    if (top !== undefined || bottom !== undefined || centerY !== undefined) {
      const height = this.height * Math.abs(this.scaleY);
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
    const shift = this.#clipShifts && this.#clip ? this.#clip : { x: 0, y: 0 };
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

  #applyPointer(): void {
    this.surface.eventMode = this.#takesPointer && !this.#disabled ? 'static' : 'none';
  }

  #applyFilters(): void {
    const all = [...this.#filters];
    if (this.#gray || this.#disabled) all.push(greyFilter());
    if (this.#cached && !all.length) all.push(flatFilter());
    this.surface.filters = all.map(filter => filter.effect);
  }

  /** PixiJS leaves a former mask out of the picture. */
  #unmask(): void {
    const effect = this.#maskEffect;
    if (!effect) return;
    const { mask } = effect;
    this.surface.removeEffect(effect);
    effect.destroy();
    mask.includeInBuild = true;
    if (mask.parent === this.#maskPlace) mask.removeFromParent();
    this.#maskEffect = undefined;
  }

  #applyClip(): void {
    const clip = this.#clip;
    if (this.#clipShifts) this.#settleLater();
    if (!clip) {
      if (this.#clipShape) this.surface.mask = null;
      if (this.#clipShape) this.removeBack(this.#clipShape);
      this.#clipShape?.destroy();
      this.#clipShape = undefined;
      return;
    }
    this.#clipShape ??= this.addBack(new Graphics());
    this.#clipShape.clear().rect(clip.x, clip.y, clip.width, clip.height).fill(0xffffff);
    this.surface.mask = this.#clipShape;
  }
}
