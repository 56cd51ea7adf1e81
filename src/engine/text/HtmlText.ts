import type { PointerInfo } from '../display/Pointer';
import { HtmlPicture } from './HtmlPicture';
import type { Fragment, LayoutOptions, Paragraph } from './layOut';
import { parseMarkup } from './markup';
import { TextBox } from './TextBox';

/**
 * Rich text in a small markup: span, font, u, a, p, br, img and textformat. Raises "link" with the address of a link
 * that is clicked. Overflow "scroll" lets the player drag the text, "autoScroll" runs it sideways.
 */
export class HtmlText extends TextBox {
  #text = '';
  #paragraphs: readonly Paragraph[] = [];
  #pictures: readonly HtmlPicture[] = [];

  /** The markup. One that is not well formed throws and leaves the text as it was. */
  get text(): string {
    return this.#text;
  }
  set text(value: string | number | null | undefined) {
    const text = String(value ?? '');
    const pictures: HtmlPicture[] = [];
    const makePicture: Parameters<typeof parseMarkup>[1] = mark => {
      const picture = new HtmlPicture(mark, () => this.textChanged());
      pictures.push(picture);
      return picture;
    };
    this.#paragraphs = parseMarkup(text, makePicture);
    this.#text = text;
    this.#dropPictures();
    this.#pictures = pictures;
    for (const { command } of pictures) this.textLayer.addChild(command);
    this.textChanged();
  }

  /** The text's style, size and lines, for those who keep it apart from the control. */
  get style(): this {
    return this;
  }

  /** The pictures in the text, in order. */
  get pictures(): readonly HtmlPicture[] {
    return this.#pictures;
  }

  /** What stands on the lines, in order, each with its place. */
  get fragments(): readonly Fragment[] {
    return this.layout.fragments;
  }

  protected override paragraphs(): readonly Paragraph[] {
    return this.#paragraphs;
  }

  /** Without word wrap the lines begin at one edge and are aligned together. */
  protected override lineOptions(): LayoutOptions {
    const { wordWrap, leading } = this;
    return { leading, align: wordWrap ? this.align : 'left', centered: !wordWrap && this.valign === 'middle' };
  }

  /** A centred paragraph stands in the middle of the box. */
  protected override get spansBox(): boolean {
    return this.wordWrap || this.align === 'left';
  }

  /** Text that does not fit begins at the edge. */
  protected override textX(): number {
    return this.tooWide || this.tooTall ? 0 : super.textX();
  }

  protected override fit(): void {
    super.fit();
    for (const { piece, x, y } of this.fragments) if (piece.box instanceof HtmlPicture) piece.box.place(x, y);
  }

  protected override pointed(event: PointerInfo): void {
    super.pointed(event);
    if (event.type !== 'click') return;
    const href = this.#linkAt(this.fromStage({ x: event.stageX, y: event.stageY }));
    if (href) this.raise('link', href);
  }

  protected override destroyed(): void {
    super.destroyed();
    this.#dropPictures();
  }

  #linkAt(point: { x: number; y: number }): string | undefined {
    const x = point.x - this.textLayer.x;
    const y = point.y - this.textLayer.y;
    const hit = this.fragments.find(
      one => x >= one.x && y >= one.y && x < one.x + one.width && y < one.y + one.height && one.piece.href,
    );
    return hit?.piece.href;
  }

  #dropPictures(): void {
    for (const picture of this.#pictures) picture.release().removeFromParent();
    this.#pictures = [];
  }
}
