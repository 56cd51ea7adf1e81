import { AlphaMask, type BLEND_MODES, Container, Graphics } from 'pixi.js';
import type { DisplayNode } from './DisplayNode';
import { DrawList } from './DrawList';
import { flatFilter, greyFilter, type NodeFilter } from './Filters';
import { isSameRect, type Rect } from './Rect';
import { TreeNode } from './TreeNode';

/** How a node is shown: whether it can be seen and clicked, through which filters, and how much of it. */
export class DrawnNode extends TreeNode {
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
  #drawing?: DrawList;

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
    const parent: DrawnNode | null = this.parent;
    parent?.childResized();
  }
  /** "destination-out" erases what lies below, down to the nearest cached node. */
  get blendMode(): BLEND_MODES | 'destination-out' {
    return this.surface.blendMode;
  }
  set blendMode(value: BLEND_MODES | 'destination-out') {
    this.surface.blendMode = value === 'destination-out' ? 'erase' : value;
  }

  /** On the stage, and no ancestor hides it. */
  get displayed(): boolean {
    for (let drawn: Container | null = this.surface; drawn; drawn = drawn.parent) if (!drawn.visible) return false;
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
    if (value === this.#gray) return;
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
    if (isSameRect(value, this.#clip)) return;
    this.#clip = value;
    this.#applyClip();
  }
  /** Moves the clipped part to the node's origin, as scrolling does. */
  get clipShifts(): boolean {
    return this.#clipShifts;
  }
  set clipShifts(value: boolean) {
    this.#clipShifts = value;
    this.refit();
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

  /** Says that the node must fit what it draws anew, although its size is the same. */
  protected refit(): void {}

  /** Gives back what only the renderer needs. */
  protected undraw(): void {
    this.surface.filters = [];
    this.clip = null;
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

  #dropClipShape(): void {
    const shape = this.#clipShape;
    if (!shape) return;
    this.surface.mask = null;
    this.removeBack(shape);
    shape.destroy();
    this.#clipShape = undefined;
  }

  #applyClip(): void {
    const clip = this.#clip;
    if (this.#clipShifts) this.refit();
    if (!clip) {
      this.#dropClipShape();
      return;
    }
    this.#clipShape ??= this.addBack(new Graphics());
    this.#clipShape.clear().rect(clip.x, clip.y, clip.width, clip.height).fill(0xffffff);
    this.surface.mask = this.#clipShape;
  }
}
