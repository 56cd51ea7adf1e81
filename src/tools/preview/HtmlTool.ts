/*
 * Renders typed markup on Enter or when the field loses focus. A throwaway `HtmlText` tries it
 * first, so that faulty markup shows its error instead.
 */
import { escapeMarkup, HtmlText, type KeyInfo } from '#engine';
import { HtmlToolUI } from '#tools/ui/HtmlToolUI';

/** The markup itself, or what is wrong with it. */
function checked(markup: string): string {
  const probe = new HtmlText();
  try {
    probe.text = markup;
    return markup;
  } catch (fault) {
    return escapeMarkup((fault as Error).message);
  } finally {
    probe.destroy();
  }
}

/** Shows markup at a width. */
export class HtmlTool extends HtmlToolUI {
  constructor() {
    super();
    this.btnClose.clickHandler = () => this.removeSelf();
    this.input.on('keyUp', this, this.#onKey).on('blur', this, this.#show);
  }

  #onKey({ key }: KeyInfo): void {
    if (key !== 'Enter') return;
    // Enter may have left a line break in the field by the time its key comes up.
    this.input.text = this.input.text.replace(/[\r\n]/g, '');
    this.#show();
  }

  #show(): void {
    const width = Number(this.txtWidth.text);
    // Text that is no positive number keeps the former width.
    if (width > 0) this.html.width = width;
    this.html.text = checked(this.input.text);
  }
}
