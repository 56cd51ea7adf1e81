import { DisplayNode } from '../display/DisplayNode';
import { DRAG_DISTANCE, type PointerInfo, pointer } from '../display/Pointer';
import type { Rect } from '../display/Rect';
import { timers } from '../time/Timers';
import { GlyphLayer } from './GlyphLayer';
import { type LayoutOptions, layOut, type Paragraph, type TextLayout } from './layOut';
import type { Align, TextStyle, Valign } from './TextStyle';
import { plainStyle, textDefaults } from './textDefaults';

/**
 * What becomes of text that is larger than its box: shown all the same, cut off, dragged, or run sideways. By default it
 * fits the size that was given, in smaller letters; what is still too long is dragged if it wraps, and runs otherwise.
 */
export type Overflow = 'fit' | 'visible' | 'hidden' | 'scroll' | 'autoScroll';

interface Settings extends TextStyle {
  align: Align;
  valign: Valign;
  leading: number;
  wordWrap: boolean;
  padding: string;
  overflow: Overflow;
}

const PLAIN: Settings = {
  ...plainStyle(),
  align: 'left',
  valign: 'top',
  leading: 0,
  wordWrap: false,
  padding: '',
  overflow: 'fit',
};

/** What each box begins with. Written so that it is a plain copy: spreading and adding is a hundred times slower. */
function firstSettings(): Settings {
  const { font, size: fontSize, color } = textDefaults;
  return { ...PLAIN, font, fontSize, color };
}

/** They leave the text where it is. */
const COLORS = new Set<keyof Settings>(['color', 'strokeColor']);

const NO_EDGES = [0, 0, 0, 0] as const;
const MARQUEE_START = 2;
/** Share of the font size that a line keeps free above and below its characters. It may stick out of the box. */
const SPARE = 0.1;

const between = (value: number, low: number, high: number) => Math.max(low, Math.min(value, high));

/** A box with text in it: its style, where the text stands, and what happens when it does not fit. */
export class TextBox extends DisplayNode {
  declare font: string;
  declare fontSize: number;
  declare color: string;
  declare bold: boolean;
  declare italic: boolean;
  declare underline: boolean;
  declare strike: boolean;
  /** Width of the outline. */
  declare stroke: number;
  declare strokeColor: string;
  declare align: Align;
  declare valign: Valign;
  /** Between two lines. */
  declare leading: number;
  declare wordWrap: boolean;
  /** "top,right,bottom,left". */
  declare padding: string;
  declare overflow: Overflow;
  static {
    for (const name of Object.keys(PLAIN) as (keyof Settings)[]) {
      Object.defineProperty(this.prototype, name, {
        get(this: TextBox) {
          return this.#settings[name];
        },
        set(this: TextBox, value: never) {
          if (this.#settings[name] === value) return;
          (this.#settings as Record<keyof Settings, unknown>)[name] = value;
          if (COLORS.has(name)) this.#recolor();
          else this.textChanged();
        },
      });
    }
  }

  readonly #settings = firstSettings();
  readonly #layer = this.addBack(new GlyphLayer(fontsCame => this.#redraw(fontsCame)));
  /** In letters of the font size. */
  #full?: TextLayout;
  #room: number | undefined;
  /** In smaller letters, and for which box. */
  #small?: { readonly layout: TextLayout; readonly width: number; readonly height: number };
  #drawn?: TextLayout;
  #scrollX = 0;
  #scrollY = 0;
  #running = false;
  #clipped = false;
  /** Where the pointer was in the box when the drag began, and how far the text was scrolled. */
  #dragged?: { x: number; y: number; scrollX: number; scrollY: number; isOwn?: boolean; isOffered?: boolean };

  /** Size of the text in letters of the font size, whatever the size of the box. Right at once. */
  get textWidth(): number {
    return this.#layOut(this.#lineRoom).width;
  }
  get textHeight(): number {
    return this.#layOut(this.#lineRoom).height;
  }

  /** How far the text is moved up in its box. */
  get scrollTop(): number {
    return this.#scrollY;
  }
  set scrollTop(value: number) {
    this.#scrollY = value;
    this.#place();
  }

  protected get tooWide(): boolean {
    return this.#isTooWide(this.layout);
  }
  protected get tooTall(): boolean {
    return this.#isTooTall(this.layout);
  }

  /** Hook: what is shown. */
  protected paragraphs(): readonly Paragraph[] {
    return [];
  }

  /** Hook: how lines stand to each other, in a record of its own. */
  protected lineOptions(): LayoutOptions {
    return { align: this.align, leading: this.leading };
  }

  /** Hook: lines are aligned in the whole box, also when they are not broken in it. */
  protected get spansBox(): boolean {
    return this.wordWrap;
  }

  /** Hook: text that is too wide runs sideways by itself. */
  protected get runsSideways(): boolean {
    return this.overflow === 'autoScroll' || (this.overflow === 'fit' && !this.wordWrap);
  }

  /** Hook: where the text stands in the box while it does not scroll. */
  protected textX(): number {
    const [, , , left] = this.#edges;
    if ((this.spansBox && this.hasWidth) || (this.tooWide && this.overflow !== 'visible')) return left;
    const free = this.#innerWidth - this.layout.width;
    return left + (this.align === 'left' ? 0 : this.align === 'right' ? free : Math.floor(free / 2));
  }
  protected textY(): number {
    const [top] = this.#edges;
    const { height } = this.layout;
    // Smaller letters stand in the middle of the line that full ones would take.
    const taken = this.wordWrap ? height : this.textHeight;
    const free = this.#innerHeight - taken;
    const start = this.valign === 'top' ? 0 : this.valign === 'bottom' ? free : Math.floor(free / 2);
    return top + start + ((taken - height) >> 1);
  }

  /** To be called when what is shown has changed. */
  protected textChanged(): void {
    this.#full = undefined;
    this.#stopRunning();
    if (this.#canDrag) this.#scrollX = this.#scrollY = 0;
    this.resized();
  }

  /** What is drawn. */
  protected get layout(): TextLayout {
    const full = this.#layOut(this.#lineRoom);
    if (this.overflow !== 'fit' || !this.#isTooLarge(full)) return full;
    const { width, height } = this;
    if (this.#small?.width !== width || this.#small.height !== height) {
      this.#small = { layout: this.#shrink(full), width, height };
    }
    return this.#small.layout;
  }

  /** What draws the text. It stands where the text stands. */
  protected get textLayer(): GlyphLayer {
    return this.#layer;
  }

  protected override measureWidth(): number {
    const [, right, , left] = this.#edges;
    return this.#layOut(undefined).width + left + right;
  }
  protected override measureHeight(): number {
    const [top, , bottom] = this.#edges;
    return this.textHeight + top + bottom;
  }

  /** Raises "complete" when another text or style has been drawn. */
  protected override fit(): void {
    const { layout } = this;
    const isNew = layout !== this.#drawn;
    if (isNew) this.#layer.draw(layout.fragments);
    this.#drawn = layout;
    this.#place();
    if (isNew) this.raise('complete');
  }

  protected override tellOnStage(onStage: boolean): void {
    super.tellOnStage(onStage);
    if (onStage) {
      if (!this.#drawn) this.refit();
      if (this.#clipped) this.#place();
      return;
    }
    if (this.#layer.shed()) this.#drawn = this.#full = undefined;
    this.#letGo();
    this.#stopRunning();
  }

  protected override pointed(event: PointerInfo): void {
    if (event.type !== 'press' || !this.#canDrag || !this.#clipped) return;
    this.#dragged = { ...this.fromStage(pointer), scrollX: this.#scrollX, scrollY: this.#scrollY };
    pointer.on('move', this, this.#drag).on('release', this, this.#letGo);
  }

  protected override destroyed(): void {
    this.#letGo();
    this.#stopRunning();
  }

  get #edges(): readonly [number, number, number, number] {
    const { padding } = this.#settings;
    if (!padding) return NO_EDGES;
    const [top = 0, right = 0, bottom = 0, left = 0] = padding.split(',').map(edge => Number(edge) || 0);
    return [top, right, bottom, left];
  }

  get #canDrag(): boolean {
    return (this.overflow === 'scroll' || this.overflow === 'fit') && !this.runsSideways;
  }

  /** Without the padding. */
  get #innerWidth(): number {
    const [, right, , left] = this.#edges;
    return this.width - left - right;
  }
  get #innerHeight(): number {
    const [top, , bottom] = this.#edges;
    return this.height - top - bottom;
  }

  /** The width in which lines are aligned and broken. */
  get #lineRoom(): number | undefined {
    return this.spansBox && this.hasWidth ? this.#innerWidth : undefined;
  }

  #isTooWide({ width }: TextLayout): boolean {
    return width > this.#innerWidth;
  }
  #isTooTall({ height }: TextLayout): boolean {
    return height - 2 * SPARE * this.fontSize > this.#innerHeight;
  }
  /** Lines that wrap are too many for the box, or a line that does not is too long. */
  #isTooLarge(layout: TextLayout): boolean {
    return this.hasWidth && (this.wordWrap ? this.#isTooTall(layout) : this.#isTooWide(layout));
  }

  #layOut(room: number | undefined): TextLayout {
    if (!this.#full || room !== this.#room) {
      this.#room = room;
      this.#full = this.#makeLayout(1);
      this.#small = undefined;
    }
    return this.#full;
  }

  #makeLayout(scale: number): TextLayout {
    const options = this.lineOptions();
    options.room = this.#room;
    options.wraps = this.wordWrap;
    options.scale = scale;
    return layOut(this.paragraphs(), this.#settings, options);
  }

  /** Takes the largest letters with which the text fits, or the smallest that can be read. */
  #shrink(full: TextLayout): TextLayout {
    const { fontSize } = this;
    let layout = full;
    for (let size = fontSize - 1; size >= textDefaults.leastShare * fontSize && this.#isTooLarge(layout); size--) {
      layout = this.#makeLayout(size / fontSize);
    }
    return layout;
  }

  #recolor(): void {
    this.#full = undefined;
    this.refit();
  }

  #redraw(fontsCame: boolean): void {
    if (fontsCame) this.textChanged();
    this.#drawn = undefined;
    this.fit();
  }

  #place(): void {
    const { tooWide, tooTall, overflow } = this;
    this.#cut(overflow === 'fit' ? this.#isTooLarge(this.layout) : overflow !== 'visible' && (tooWide || tooTall));
    if (tooWide && this.runsSideways && this.onStage) this.#run();
    const y = this.#canDrag && this.#clipped && tooTall ? 0 : this.textY();
    this.#layer.position.set(this.#running ? this.#scrollX : this.textX() - this.#scrollX, y - this.#scrollY);
  }

  #cut(cut: boolean): void {
    if (cut) this.clip = this.#inner();
    else if (this.#clipped) this.clip = null;
    this.#clipped = cut;
  }

  /** Where text that is cut off can be seen. */
  #inner(): Rect {
    const [top, , , left] = this.#edges;
    const spare = this.tooTall ? 0 : SPARE * this.fontSize;
    return { x: left, y: top - spare, width: this.#innerWidth, height: this.#innerHeight + 2 * spare };
  }

  #run(): void {
    if (this.#running) return;
    this.#running = true;
    this.#scrollX = MARQUEE_START;
    timers.frameLoop(2, this, this.#step);
  }

  #step(): void {
    this.#scrollX = this.#scrollX < -this.layout.width ? this.width : this.#scrollX - 1;
    this.#layer.x = this.#scrollX;
  }

  #stopRunning(): void {
    if (!this.#running) return;
    this.#running = false;
    this.#scrollX = 0;
    timers.clear(this, this.#step);
  }

  #drag(): void {
    const from = this.#dragged!;
    const at = this.fromStage(pointer);
    const { width, height } = this.#inner();
    const x = between(from.scrollX + from.x - at.x, 0, Math.max(0, this.layout.width - width));
    const y = between(from.scrollY + from.y - at.y, 0, Math.max(0, this.layout.height - height));
    const distance = Math.max(Math.abs(from.x - at.x), Math.abs(from.y - at.y));
    if (!from.isOwn && !this.#takesDrag(distance, x !== this.#scrollX || y !== this.#scrollY)) return;
    this.#scrollX = x;
    this.scrollTop = y;
  }

  /** At its end a text leaves the drag to what scrolls around it, if anything: that hears of each move after it. */
  #takesDrag(distance: number, canMove: boolean): boolean {
    const from = this.#dragged!;
    if (pointer.dragging) this.#letGo();
    else if (distance >= DRAG_DISTANCE) {
      from.isOwn = pointer.dragging = canMove || !!from.isOffered;
      from.isOffered = true;
    }
    return !!from.isOwn;
  }

  #letGo(): void {
    if (!this.#dragged) return;
    this.#dragged = undefined;
    pointer.offCaller(this);
  }
}
