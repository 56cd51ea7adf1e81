import { View } from '#engine';
import { MHTMLDivElement } from './MHTMLDivElement';

/** Markup with a font size of its own. */
export interface SizedText {
  readonly fontSize: number;
  readonly str: string;
}

const PLAIN_SIZE = 22;

/** A list cell that shows one line of rich text. */
export class HtmlTextRender extends View {
  readonly #text = new MHTMLDivElement();

  constructor() {
    super();
    this.size(175, 23);
    this.#text.size(175, 23);
    this.addChild(this.#text);
  }

  protected override onData(): void {
    const data = this.dataSource as string | SizedText | null | undefined;
    const { fontSize, str } = typeof data === 'object' && data ? data : { fontSize: PLAIN_SIZE, str: data };
    this.#text.fontSize = fontSize;
    this.#text.text = str;
  }
}
