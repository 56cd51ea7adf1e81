import { single } from '#core/Singleton';
import { GlobalConst } from '#launch/GlobalConst';

const STAR = '*';

/** Cleans what a player has typed before it is sent. The server has the last word on names. */
export class WordFilter {
  static getInstance(): WordFilter {
    return single(WordFilter);
  }

  readonly #illegal = GlobalConst.illegalChars.filter(word => word && word !== STAR);

  /** With a star for each character that could begin or end markup. */
  replaceHtml(text?: string | null): string {
    return (text ?? '').replace(/[<>&]/g, STAR);
  }

  /** With a star for each illegal word. */
  legalizeWords(text?: string | null): string {
    let clean = text ?? '';
    for (const word of this.#illegal) while (clean.includes(word)) clean = clean.replace(word, STAR);
    return clean;
  }

  /** Whether a name or notice cannot be sent. */
  checkIllegal(text?: string | null): boolean {
    return !text;
  }
}
