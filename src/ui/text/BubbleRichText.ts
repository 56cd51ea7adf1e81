import { DisplayNode, Picture } from '#engine';
import { ChatRichText } from './ChatRichText';

/** What the bubble is shorter than its text and padding. */
const TRIM = 10;

/** A speech bubble that grows with its text. It forgets the text when it leaves the stage. */
export class BubbleRichText extends DisplayNode {
  static readonly classType = 'com.controls.BubbleRichText';

  readonly #ground = this.addChild(new Picture());
  readonly textField = this.addChild(new ChatRichText());
  #padding = { left: 0, top: 0, right: 0, bottom: 0 };

  constructor() {
    super();
    this.name = BubbleRichText.classType;
    Object.assign(this.textField, { color: '#dbd0b3', fontSize: 18, leading: 5 });
    this.textField.mouseEnabled = this.textField.mouseAbled = false;
    this.on('leave', this, this.#forget);
  }

  set htmlText(text: string) {
    this.textField.htmlText = text;
    this.resized();
    this.fit();
  }

  /** The bubble is never much lower than this picture. */
  setBackGroundImage(skin: string, sizeGrid: string): void {
    Object.assign(this.#ground, { skin, sizeGrid });
    this.resized();
  }

  setPadding(left: number, top: number, right: number, bottom: number): void {
    this.#padding = { left, top, right, bottom };
    this.textField.move(left, top);
    this.resized();
  }

  protected override measureHeight(): number {
    const { top, bottom } = this.#padding;
    this.#wrap();
    return Math.max(this.#ground.texture?.height ?? 0, this.textField.height + top + bottom) - TRIM;
  }

  protected override fit(): void {
    super.fit();
    this.#wrap();
    this.#ground.size(this.width, this.height);
    this.textField.x = Math.floor((this.width - this.textField.htmlDivElement.textWidth) / 2);
  }

  #wrap(): void {
    if (this.hasWidth) this.textField.width = this.width - this.#padding.left - this.#padding.right;
  }

  #forget(): void {
    this.htmlText = '';
  }
}
