import { escapeMarkup, HtmlText, Plate, reportFault, type SizeGrid, Skin } from '#engine';

/** The rich text of the game's windows, on a picture if it is given one. */
export class MHTMLDivElement extends HtmlText {
  readonly #ground = this.addBack(new Plate(), 0);
  readonly #skin = new Skin(texture => {
    this.#ground.texture = texture;
  });

  constructor() {
    super();
    this.leading = 4;
  }

  /** Texts come from servers too: markup that is not well formed is reported, and shows as it is written. */
  override get text(): string {
    return super.text;
  }
  override set text(value: string | number | null | undefined) {
    try {
      super.text = value;
    } catch (fault) {
      reportFault(fault);
      super.text = escapeMarkup(String(value));
    }
  }

  get innerHTML(): string {
    return this.text;
  }
  set innerHTML(value: string) {
    this.text = value;
  }

  /** Size of the text, whatever the size of the box. */
  get contextWidth(): number {
    return this.textWidth;
  }
  get contextHeight(): number {
    return this.textHeight;
  }

  /** A picture that fills the box behind the text. */
  get bgSkin(): string {
    return this.#skin.url;
  }
  set bgSkin(value: string) {
    this.#skin.url = value;
  }
  /** "top,right,bottom,left": the edges of that picture that keep their size. */
  get sizeGrid(): SizeGrid {
    return this.#ground.grid;
  }
  set sizeGrid(value: SizeGrid) {
    this.#ground.grid = value;
  }

  append(markup: string): void {
    this.text += markup;
  }

  protected override fit(): void {
    super.fit();
    this.#ground.fill(this.width, this.height);
  }

  protected override destroyed(): void {
    super.destroyed();
    this.#skin.url = '';
  }
}
