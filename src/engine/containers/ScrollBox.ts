import { Box } from '../controls/Box';
import { ACROSS, type Axis, DOWN } from '../display/axis';
import type { DisplayNode } from '../display/DisplayNode';
import type { PointerInfo } from '../display/Pointer';
import type { Rect } from '../display/Rect';
import { ScrollBar } from './ScrollBar';
import { scrollByPointer } from './ScrollPress';
import { ScrollTrack } from './ScrollTrack';

/** What is scrolled. It is never smaller than the box, and tells it of every change. */
class Content extends Box {
  readonly #box: ScrollBox;
  readonly #changed: () => void;

  constructor(box: ScrollBox, changed: () => void) {
    super();
    this.#box = box;
    this.#changed = changed;
    this.mouseThrough = true;
  }

  protected override resized(): void {
    super.resized();
    this.#changed();
  }
  protected override childResized(): void {
    this.resized();
  }
  protected override measureWidth(): number {
    return Math.max(super.measureWidth(), this.#box.hasWidth ? this.#box.width : 0);
  }
  protected override measureHeight(): number {
    return Math.max(super.measureHeight(), this.#box.hasHeight ? this.#box.height : 0);
  }
}

/** A window on content that may be larger. Its children are the content's. */
export abstract class ScrollBox extends Box {
  readonly content: Box = new Content(this, () => this.resized());
  readonly hScrollBar = this.#makeBar(ACROSS);
  readonly vScrollBar = this.#makeBar(DOWN);

  readonly #frame = new Box();
  readonly #tracks = new Map<ScrollBar, ScrollTrack>();
  readonly #skins = new Map<ScrollBar, string>();

  constructor() {
    super();
    this.#frame.mouseThrough = true;
    this.#frame.addChild(this.content);
    this.addFixed(this.#frame);
  }

  /** A box scrolls sideways once this is set. "" draws no bar, nor does a skin that is named "...Hide". */
  get hScrollBarSkin(): string | undefined {
    return this.#skins.get(this.hScrollBar);
  }
  set hScrollBarSkin(value: string | undefined) {
    this.#dress(this.hScrollBar, value);
  }
  /** A box scrolls up and down once this is set. "" draws no bar, nor does a skin that is named "...Hide". */
  get vScrollBarSkin(): string | undefined {
    return this.#skins.get(this.vScrollBar);
  }
  set vScrollBarSkin(value: string | undefined) {
    this.#dress(this.vScrollBar, value);
  }

  /** The part of the content that is seen. */
  get visibleRect(): Rect {
    return { x: this.hScrollBar.offset, y: this.vScrollBar.offset, width: this.width, height: this.height };
  }

  /** Ends all movement. */
  stopScroll(): void {
    this.hScrollBar.stop();
    this.vScrollBar.stop();
  }

  override get children(): readonly DisplayNode[] {
    return this.content.children;
  }
  override get numChildren(): number {
    return this.content.numChildren;
  }
  override childAt(index: number): DisplayNode | undefined {
    return this.content.childAt(index);
  }
  override childNamed(name: string): DisplayNode | undefined {
    return this.content.childNamed(name);
  }
  override indexOf(child: DisplayNode): number {
    return this.content.indexOf(child);
  }
  override addChild<T extends DisplayNode>(child: T): T {
    return this.content.addChild(child);
  }
  override addChildAt<T extends DisplayNode>(child: T, index: number): T {
    return this.content.addChildAt(child, index);
  }
  override setChildIndex(child: DisplayNode, index: number): void {
    this.content.setChildIndex(child, index);
  }
  override orderChildren(ordered: readonly DisplayNode[]): void {
    this.content.orderChildren(ordered);
  }
  override removeChild(child: DisplayNode): void {
    this.content.removeChild(child);
  }
  override removeChildAt(index: number): DisplayNode | undefined {
    return this.content.removeChildAt(index);
  }
  override removeChildren(): void {
    this.content.removeChildren();
  }

  /** Puts a control over the content that does not scroll and is not clipped. */
  protected addFixed<T extends DisplayNode>(control: T): T {
    return super.addChildAt(control, Number.MAX_SAFE_INTEGER);
  }

  /** What the content is clipped to, in the box's own pixels; null shows all of it. */
  protected clipTo(clip: Rect | null): void {
    this.#frame.clip = clip;
  }

  /** Hook: clips the content to the box. A subclass may clip it otherwise, or give it a size of its own. */
  protected sizeContent(): void {
    const { width, height } = this;
    this.clipTo(this.hasWidth || this.hasHeight ? { x: 0, y: 0, width, height } : null);
  }

  /** Hook: how long the content is in a direction; 0 where it does not scroll. */
  protected contentLength(axis: Axis): number {
    const skin = axis === ACROSS ? this.hScrollBarSkin : this.vScrollBarSkin;
    return skin === undefined ? 0 : this.content[axis.size];
  }

  /** Hook: another part of the content is seen. */
  protected scrolled(): void {}

  protected override pointed(event: PointerInfo): void {
    super.pointed(event);
    if (event.type === 'press' || event.type === 'wheel') scrollByPointer(event, [this.vScrollBar, this.hScrollBar]);
  }

  /** Its own parts have their places; the content reports by itself. */
  protected override childResized(): void {}

  protected override fit(): void {
    super.fit();
    this.sizeContent();
    this.#frame.size(this.width, this.height);
    for (const bar of [this.hScrollBar, this.vScrollBar]) {
      bar.rangeChanged();
      this.#tracks.get(bar)?.follow();
    }
  }

  protected override destroyed(): void {
    this.stopScroll();
    for (const part of [this.content, this.#frame, ...this.#tracks.values()]) part.destroy();
  }

  #makeBar(axis: Axis): ScrollBar {
    return new ScrollBar(axis, this, () => this.contentLength(axis)).on('change', this, this.#moveContent);
  }

  #dress(bar: ScrollBar, skin: string | undefined): void {
    if (skin === undefined) this.#skins.delete(bar);
    else this.#skins.set(bar, skin);
    const drawn = skin?.includes('Hide') ? '' : (skin ?? '');
    let track = this.#tracks.get(bar);
    if (drawn && !track) this.#tracks.set(bar, (track = this.addFixed(new ScrollTrack(bar))));
    if (track) track.skin = drawn;
    this.resized();
  }

  #moveContent(): void {
    this.content.move(-this.hScrollBar.offset, -this.vScrollBar.offset);
    this.scrolled();
  }
}
