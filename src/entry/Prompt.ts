import { escapeMarkup, isWellFormed } from '#engine';
import type { Question } from './Question';
import { PromptUI } from './ui/PromptUI';

/** Frame and text of the two forms. */
const NARROW = { frame: 401, text: { width: 340, align: 'center' } } as const;
const WIDE = { frame: 600, text: { width: 540, align: 'left' } } as const;

/** Neither a login page that comes up later nor an alert of the game may hide it. */
export const ABOVE_ALL = 10_000;

/** Shows a question on the stage. Raises "answer" with the choice, and "link" when a link in the text is clicked. */
export class Prompt extends PromptUI {
  constructor({ text, muti, yesLabel, noLabel }: Question) {
    super();
    this.zOrder = ABOVE_ALL;
    this.#fit(muti, text);
    this.btnYes.label = yesLabel;
    this.btnYes.clickHandler = () => this.raise('answer', 'yes');
    this.btnNo.clickHandler = () => this.raise('answer', 'no');
    if (noLabel) this.btnNo.label = noLabel;
    else this.btnNo.destroy();
    this.lbltip.on('link', this, this.raise, ['link']);
  }

  /** The wide form darkens the stage and keeps the player from what lies below. */
  #fit(isWide: boolean, text: string): void {
    const { bg, lbltip, boxBtn } = this;
    const form = isWide ? WIDE : NARROW;
    // Hosts write some of these texts. Whoever asks waits for an answer, however they are written.
    const markup = isWellFormed(text) ? text : escapeMarkup(text);
    Object.assign(lbltip, { wordWrap: true, ...form.text, text: markup });
    boxBtn.y = lbltip.y + lbltip.textHeight;
    Object.assign(bg, { width: form.frame, height: boxBtn.y + boxBtn.height });
    this.maskBg.visible = isWide;
    if (isWide) Object.assign(this, { width: undefined, height: undefined, left: 0, right: 0, top: 0, bottom: 0 });
    else this.height = bg.height;
  }
}
