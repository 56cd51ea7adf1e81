import type { InlineBox, Paragraph, Piece } from './layOut';
import type { Align, TextStyle } from './TextStyle';

/** What the markup says of a picture. */
export interface PictureMark {
  readonly src: string;
  /** Undefined for the picture's own size. */
  readonly width: number | undefined;
  readonly height: number | undefined;
  /** How far it is lowered. */
  readonly drop: number;
}

export type Attributes = Readonly<Record<string, string>>;

/** An open element, with what it passes on to all in it. */
interface Element {
  readonly tag: string;
  readonly style: Partial<TextStyle>;
  readonly href?: string | undefined;
  /** Room that is left behind the element. */
  readonly after: number;
}

const ENTITIES: Readonly<Record<string, string>> = { nbsp: '\u00a0', lt: '<', gt: '>', amp: '&', quot: '"', apos: "'" };
const ESCAPES: Readonly<Record<string, string>> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};
const EMPTY_TAGS = new Set(['br', 'img']);

const TAG_START = /<\/?[a-z]/gi;
// No pattern may try a long word again from each of its letters: texts come from strangers.
export const TAG = /<(\/?)([a-z]\w*)\b((?:"[^"]*"|'[^']*'|[^<>"'])*)>/iy;
/** Line feeds that only keep the source tidy. */
const TIDY = /(<(?:br|p|\/p)\b[^<>]*>)\s*[\r\n]\s*/gi;
const ATTRIBUTE = /([\w-]+)(?:\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"']+)))?/g;
const DECLARATION = /([\w-]+)(?:\s*:\s*([^;]+))?/g;

/** Makes outside text harmless, such as players' names, before it is put into markup. */
export function escapeMarkup(text: string): string {
  return text.replace(/[&<>"']/g, char => ESCAPES[char]!);
}

function decodeEntities(text: string): string {
  return text.replace(/&(?:#(\d+)|#x([\da-f]+)|(\w+));/gi, (whole, decimal, hex, name) => {
    if (name) return ENTITIES[name.toLowerCase()] ?? whole;
    const code = decimal ? Number(decimal) : Number.parseInt(hex, 16);
    return code <= 0x10ffff ? String.fromCodePoint(code) : whole;
  });
}

const number = (value: string | undefined) => {
  if (value === undefined) return undefined;
  const found = Number.parseFloat(value);
  return Number.isNaN(found) ? undefined : found;
};

/** Attributes and the declarations of a "style" in one record, names in small letters without dashes. */
export function attributesOf(source: string): Attributes {
  const found: Record<string, string> = {};
  if (!source) return found;
  const add = (name: string, value: string) => {
    found[name.toLowerCase().replaceAll('-', '')] = decodeEntities(value).trim();
  };
  for (const [, name, double, single, bare] of source.matchAll(ATTRIBUTE)) {
    const value = double ?? single ?? bare;
    if (value === undefined) continue;
    if (name!.toLowerCase() !== 'style') add(name!, value);
    else for (const [, key, text] of value.matchAll(DECLARATION)) if (text) add(key!, text);
  }
  return found;
}

function styleOf(tag: string, found: Attributes, inherited: Partial<TextStyle>): Partial<TextStyle> {
  const style = { ...inherited };
  const fontSize = number(found['fontsize']) ?? (tag === 'font' ? number(found['size']) : undefined);
  const stroke = number(found['stroke']);
  if (fontSize) style.fontSize = fontSize;
  if (found['color']) style.color = found['color'];
  if (found['fontweight']) style.bold = found['fontweight'] === 'bold';
  if (stroke !== undefined) style.stroke = stroke;
  if (found['strokecolor']) style.strokeColor = found['strokecolor'];
  if (tag === 'u' || (tag === 'span' && found['href'] !== undefined)) style.underline = true;
  return style;
}

const paddingOf = (found: Attributes) => found['padding']?.split(/\s+/).map(edge => number(edge) ?? 0) ?? [];

class MarkupReader {
  readonly #makePicture: (mark: PictureMark) => InlineBox;
  readonly #paragraphs: { pieces: Piece[]; align?: Align }[] = [];
  readonly #open: Element[] = [{ tag: '', style: {}, after: 0 }];
  /** The next piece begins a line. */
  #lineEnded = true;
  #align: Align | undefined;

  constructor(makePicture: (mark: PictureMark) => InlineBox) {
    this.#makePicture = makePicture;
  }

  read(markup: string): readonly Paragraph[] {
    let at = 0;
    while (at < markup.length) {
      TAG_START.lastIndex = at;
      const start = TAG_START.exec(markup)?.index ?? markup.length;
      if (start > at) this.#text(decodeEntities(markup.slice(at, start)));
      if (start === markup.length) break;
      TAG.lastIndex = start;
      const tag = TAG.exec(markup);
      if (!tag) throw new Error(`The markup has a tag without an end: ${markup.slice(start, start + 40)}`);
      this.#tag(tag[2]!.toLowerCase(), tag[1] !== '', tag[3]!);
      at = TAG.lastIndex;
    }
    if (this.#open.length > 1) throw new Error(`The markup does not close <${this.#open.at(-1)!.tag}>: ${markup}`);
    return this.#paragraphs;
  }

  #text(text: string): void {
    const { style, href } = this.#open.at(-1)!;
    text.split(/\r\n|\r|\n/).forEach((line, index) => {
      if (index) this.#breakLine();
      if (line) this.#add({ text: line, style, href });
    });
  }

  #tag(tag: string, closes: boolean, source: string): void {
    if (closes) {
      if (!EMPTY_TAGS.has(tag)) this.#close(tag);
      return;
    }
    const found = attributesOf(source);
    if (tag === 'br') this.#breakLine();
    else if (tag === 'img') this.#picture(found);
    else {
      this.#begin(tag, found);
      if (source.endsWith('/')) this.#close(tag);
    }
  }

  #begin(tag: string, found: Attributes): void {
    const outer = this.#open.at(-1)!;
    const [, right = 0, , left = 0] = paddingOf(found);
    if (tag === 'p') {
      this.#lineEnded = true;
      this.#align = found['align'] as Align | undefined;
    }
    this.#open.push({
      tag,
      style: styleOf(tag, found, outer.style),
      href: found['href'] ?? outer.href,
      after: right + (number(found['rightmargin']) ?? 0),
    });
    this.#gap(left);
  }

  #close(tag: string): void {
    const element = this.#open.at(-1)!;
    if (element.tag !== tag) throw new Error(`The markup closes <${tag}> where <${element.tag}> is open`);
    this.#gap(element.after);
    this.#open.pop();
    if (tag !== 'p') return;
    this.#lineEnded = true;
    this.#align = undefined;
  }

  #picture(found: Attributes): void {
    const [drop = 0, right = 0, , left = 0] = paddingOf(found);
    const { style, href } = this.#open.at(-1)!;
    const box = this.#makePicture({
      src: found['src'] ?? '',
      width: number(found['width']),
      height: number(found['height']),
      drop,
    });
    this.#gap(left);
    this.#add({ box, style, href });
    this.#gap(right);
  }

  #gap(width: number): void {
    if (width) this.#add({ box: { width, height: 0 } });
  }

  #add(piece: Piece): void {
    if (this.#lineEnded) this.#paragraphs.push({ pieces: [], align: this.#align });
    this.#lineEnded = false;
    this.#paragraphs.at(-1)!.pieces.push(piece);
  }

  /** The line that a break ends is there even when it is empty. */
  #breakLine(): void {
    if (this.#lineEnded) this.#paragraphs.push({ pieces: [], align: this.#align });
    this.#lineEnded = true;
  }
}

/**
 * Reads the markup of rich texts. It bears loose quotes, blanks and unknown elements, but throws when a tag has no
 * end or elements are not closed in order.
 */
export function parseMarkup(markup: string, makePicture: (mark: PictureMark) => InlineBox): readonly Paragraph[] {
  return new MarkupReader(makePicture).read(markup.replace(TIDY, '$1'));
}

/** Whether a rich text would take it. */
export function isWellFormed(markup: string): boolean {
  try {
    parseMarkup(markup, () => ({ width: 0, height: 0 }));
    return true;
  } catch {
    return false;
  }
}
