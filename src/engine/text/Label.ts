import type { Paragraph } from './layOut';
import { TextBox } from './TextBox';

/** A paragraph for each line of a plain text. */
export function linesOf(text: string): readonly Paragraph[] {
  return text.split(/\r\n|\r|\n/).map(line => ({ pieces: [{ text: line }] }));
}

/** Plain text. It is as large as its text unless told otherwise; too long a text runs sideways with overflow "scroll". */
export class Label extends TextBox {
  #text = '';

  get text(): string {
    return this.#text;
  }
  set text(value: string | number | null | undefined) {
    const text = String(value ?? '');
    if (text === this.#text) return;
    this.#text = text;
    this.textChanged();
  }

  protected override get runsSideways(): boolean {
    return this.overflow === 'scroll' || super.runsSideways;
  }

  protected override paragraphs(): readonly Paragraph[] {
    return linesOf(this.#text);
  }
}
