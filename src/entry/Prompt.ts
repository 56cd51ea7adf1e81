import { type Handler, stage } from '#engine';
import { PromptUI } from './ui/PromptUI';

/** Frame and text width of the two forms. */
const NARROW = { frame: 401, text: 340 };
const WIDE = { frame: 600, text: 540 };

type Answer = Handler | null | undefined;

/** What stands on the button of an answer: its first argument, or the usual word. */
export const yesLabel = (answer: Answer) => String(answer?.args[0] ?? '确 定');
export const noLabel = (answer: Answer) => String(answer?.args[0] ?? '拒 绝');

/** Tells the player something, or asks, before the game is there. Raises "link" when a link in the text is clicked. */
export class Prompt extends PromptUI {
  #yes: Answer;
  #no: Answer;

  constructor() {
    super();
    this.muti = false;
    this.yesHandler = this.noHandler = null;
    this.btnYes.clickHandler = () => this.#answer(this.#yes);
    this.btnNo.clickHandler = () => this.#answer(this.#no);
    this.lbltip.on('link', this, this.raise, ['link']);
    this.on('leave', this, this.#forget);
  }

  /** The wide form, for long texts. It darkens the stage and keeps the player from what lies below. */
  set muti(wide: boolean) {
    const { frame, text } = wide ? WIDE : NARROW;
    this.maskBg.visible = wide;
    this.bg.width = frame;
    Object.assign(this.lbltip, { width: text, wordWrap: true, align: wide ? 'left' : 'center' });
    const edge = wide ? 0 : undefined;
    Object.assign(this, { left: edge, right: edge, top: edge, bottom: edge });
    this.width = wide ? undefined : frame;
    this.height = wide ? undefined : this.bg.height;
  }

  /** Markup. */
  set text(html: string) {
    this.lbltip.text = html;
    this.boxBtn.y = this.lbltip.y + this.lbltip.textHeight;
    this.bg.height = this.boxBtn.y + this.boxBtn.height;
  }

  /** Its first argument is the label of the button. */
  set yesHandler(value: Answer) {
    this.#yes = value;
    this.btnYes.label = yesLabel(value);
  }

  /** There is a second button only with it. */
  set noHandler(value: Answer) {
    this.#no = value;
    this.btnNo.label = noLabel(value);
    if (value) this.boxBtn.addChild(this.btnNo);
    else this.btnNo.removeSelf();
  }

  /** The handler may show the next prompt, which is this same dialog: it runs when the dialog has closed. */
  #answer(answer: Answer): void {
    this.removeSelf();
    answer?.run();
  }

  #forget(): void {
    this.yesHandler = this.noHandler = null;
  }
}

declare global {
  /** For code outside the login client. */
  var showPromptGlobal: typeof showPrompt | undefined;
}

let prompt: Prompt | undefined;

/** Takes the prompt away unanswered, or only if it shows a certain text. */
export function hidePrompt(html = prompt?.lbltip.text): void {
  if (prompt?.lbltip.text === html) prompt?.removeSelf();
}

/** Shows the one prompt there is. What it showed before is gone. */
export function showPrompt(html: string, wide = false, yes?: Answer, no?: Answer): Prompt {
  prompt ??= new Prompt();
  stage.addChild(prompt);
  return Object.assign(prompt, { muti: wide, text: html, yesHandler: yes, noHandler: no });
}
