import { View } from '../controls/View';
import { HtmlText } from '../text/index';

const MARGIN = 12;
const WIDEST = 400;

/** The tooltip of a control that has only a text. Its record is the markup. */
export class TextTip extends View {
  readonly #text = this.addChild(new HtmlText());

  constructor() {
    super();
    this.backColor = '#2d3f48';
    this.#text.color = '#ecfbfe';
    this.#text.move(MARGIN, MARGIN);
  }

  protected override onData(): void {
    const text = this.#text;
    text.wordWrap = false;
    text.width = undefined;
    text.text = String(this.dataSource ?? '');
    text.wordWrap = text.textWidth > WIDEST;
    if (text.wordWrap) text.width = WIDEST;
    this.size(text.width + 2 * MARGIN, text.height + 2 * MARGIN);
  }
}
