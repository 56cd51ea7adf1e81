import { type Attributes, attributesOf, escapeMarkup, TAG } from './markup';

/** Elements that stand on lines of their own. */
const BLOCKS = words(`
  address article aside blockquote center dd div dl dt figure footer form h1 h2 h3 h4 h5 h6 header li main nav ol p pre
  section table tr ul
`);
const INLINE = words(`
  a b big body caption code del em font head html i ins label mark s small span strike strong sub sup tbody td textformat
  tfoot th thead u
`);
/** Nobody sees what they hold. */
const HIDDEN = words('script style title');
/** The next one ends them. */
const SELF_ENDING = words('dd dt li p tr');
const SINGLE = words('br hr img');
const BOLD = words('b h1 h2 h3 h4 h5 h6 strong th');

/** What is no block is a span, but for these. */
const NAMES: Attributes = { u: 'u', ins: 'u', a: 'a', textformat: 'textformat' };
const SIZES: Attributes = { h1: '28', h2: '26', h3: '24' };
/** In pixels, of the sizes 1 to 7 that a font element has. */
const FONT_SIZES = [14, 17, 21, 24, 28, 32, 38];
const LEAST_SIZE = 12;
const MOST_SIZE = 40;

/** Names of characters, each with its character behind it. */
const NAMED = `
  mdash— ndash– hellip… middot· bull• times× deg° yen¥ copy© reg® trade™ ldquo“ rdquo” lsquo‘ rsquo’ laquo« raquo» larr←
  rarr→ ensp\u2002 emsp\u2003 thinsp\u2009
`;
const CHARACTERS: Attributes = Object.fromEntries(
  [...NAMED.matchAll(/([a-z]+)(.)/g)].map(([, name, char]) => [name, char]),
);

const RULE = "<p align='center'>————————————</p>";

/** Elements that stand deeper do not count. */
const MOST_OPEN = 60;
/** Of "<" that begin nothing. A text with more of them holds nothing but characters from there on. */
const MOST_STRAY = 200;

const START = /<(?:!--|[!?]|\/?[a-z])/gi;
const USELESS_COLOR = /^(?:inherit|initial|unset|currentcolor|transparent|windowtext|var.*)$/i;

function words(text: string): ReadonlySet<string> {
  return new Set(text.trim().split(/\s+/));
}

function sizeOf(tag: string, { fontsize, size }: Attributes): number | undefined {
  if (tag === 'font' && size && Number(size) <= FONT_SIZES.length) return FONT_SIZES[Math.max(Number(size), 1) - 1];
  const written = fontsize ?? (tag === 'font' ? size : SIZES[tag]) ?? '';
  const [, number, unit] = /^([\d.]+)(px|pt|)$/i.exec(written) ?? [];
  if (!number) return undefined;
  return Math.min(Math.max(Number(number) * (unit?.toLowerCase() === 'pt' ? 4 / 3 : 1), LEAST_SIZE), MOST_SIZE);
}

function alignOf(tag: string, { align, textalign = align }: Attributes): string | undefined {
  return tag === 'center' ? tag : /^(?:left|center|right)$/i.exec(textalign ?? '')?.[0].toLowerCase();
}

/** What rich texts read of an element, in their own words. */
function lookOf(tag: string, found: Attributes, align?: string): string {
  const { size, fontsize, fontweight = '', color = '', textalign, ...others } = found;
  const look: Record<string, string | number | undefined> = {
    ...others,
    fontsize: sizeOf(tag, found),
    fontweight: BOLD.has(tag) || /^(?:bold|[6-9]00)/i.test(fontweight) ? 'bold' : undefined,
    color: USELESS_COLOR.test(color) ? undefined : color,
    align,
  };
  return Object.entries(look)
    .map(([name, value]) => (value ? ` ${name}='${escapeMarkup(`${value}`)}'` : ''))
    .join('');
}

/** An element that is open, by its own name and that which it has in the markup. */
interface Open {
  readonly tag: string;
  readonly name: string;
  readonly align: string | undefined;
  /** How many items a list has. */
  items: number;
}

/** What stands before an item: its number, or a dot. */
function markOf(list: Open | undefined): string {
  return list?.tag === 'ol' ? `${++list.items}. ` : '• ';
}

/** Where a hidden element ends, however that is written. */
function endOf(tag: string, html: string, from: number): number | undefined {
  const end = new RegExp(`</${tag}`, 'gi');
  end.lastIndex = from;
  return end.exec(html)?.index;
}

const BLANKS = ' \t\r\n';

function withoutLastBlanks(text: string): string {
  let end = text.length;
  while (end && BLANKS.includes(text[end - 1]!)) end--;
  return text.slice(0, end);
}

class HtmlTidier {
  #markup = '';
  /** What has been read since the last element. */
  #text = '';
  #lineIsEmpty = true;
  /** Stands before what comes next: that of an item. */
  #mark = '';
  readonly #open: Open[] = [];

  tidy(html: string): string {
    let at = 0;
    for (let stray = 0; stray < MOST_STRAY; ) {
      START.lastIndex = at;
      const start = START.exec(html)?.index;
      if (start === undefined) break;
      this.#text += html.slice(at, start);
      at = this.#element(html, start);
      if (at > start) continue;
      this.#text += '<';
      at++;
      stray++;
    }
    this.#text += html.slice(at);
    this.#endLine();
    while (this.#open.length) this.#closeLast();
    return this.#markup;
  }

  /** Takes the element that begins here. Gives the place behind it, or the same one when it is none. */
  #element(html: string, start: number): number {
    if (/[!?]/.test(html[start + 1]!)) {
      const end = html.startsWith('<!--', start) ? '-->' : '>';
      const place = html.indexOf(end, start);
      return place < 0 ? start : place + end.length;
    }
    TAG.lastIndex = start;
    const [whole, slash, name = '', source = ''] = TAG.exec(html) ?? [];
    const tag = name.toLowerCase();
    const isKnown = BLOCKS.has(tag) || INLINE.has(tag) || SINGLE.has(tag) || HIDDEN.has(tag);
    // Office programs have elements of their own, such as "o:p".
    if (!whole || !(isKnown || /^[:-]/.test(source))) return start;
    const behind = start + whole.length;
    if (slash) this.#close(tag);
    else if (SINGLE.has(tag)) this.#single(tag, source);
    else if (HIDDEN.has(tag)) return endOf(tag, html, behind) ?? start;
    else if (isKnown) this.#begin(tag, source);
    return behind;
  }

  #single(tag: string, source: string): void {
    if (tag === 'img') {
      this.#write('');
      this.#write(`${this.#takeMark()}<img${lookOf(tag, attributesOf(source))}/>`);
      this.#lineIsEmpty = false;
      return;
    }
    this.#endLine();
    this.#markup += tag === 'br' ? '<br/>' : RULE;
  }

  #begin(tag: string, source: string): void {
    const isBlock = BLOCKS.has(tag);
    if (isBlock) this.#endLine();
    const outer = this.#open.at(-1);
    if (outer && SELF_ENDING.has(tag) && outer.tag === tag) this.#closeLast();
    if (this.#open.length === MOST_OPEN) return;
    const name = isBlock ? 'p' : (NAMES[tag] ?? 'span');
    const found = attributesOf(source);
    const align = alignOf(tag, found) ?? this.#open.at(-1)?.align;
    this.#write(`<${name}${lookOf(tag, found, align)}>`);
    this.#open.push({ tag, name, align, items: 0 });
    if (tag === 'li') this.#mark = markOf([...this.#open].reverse().find(one => /^[ou]l$/.test(one.tag)));
    if (/^t[dh]$/.test(tag) && !this.#lineIsEmpty) this.#text = '\u3000';
  }

  /** What is still open inside closes with it. Without a beginning it means nothing. */
  #close(tag: string): void {
    if (BLOCKS.has(tag)) this.#endLine();
    if (!this.#open.some(one => one.tag === tag)) return;
    this.#write('');
    while (this.#closeLast() !== tag);
  }

  #closeLast(): string {
    const { tag, name } = this.#open.pop()!;
    if (tag === 'li') this.#mark = '';
    this.#markup += `</${name}>`;
    return tag;
  }

  /** Line feeds and blanks at the edges of a line only keep the source tidy. */
  #endLine(): void {
    this.#text = withoutLastBlanks(this.#text);
    this.#write('');
    this.#lineIsEmpty = true;
  }

  #write(markup: string): void {
    const text = this.#lineIsEmpty ? this.#text.replace(/^[ \t\r\n]+/, '') : this.#text;
    this.#text = '';
    if (text) {
      const readable = text.replace(/&(\w+);/g, (whole, name) => CHARACTERS[name.toLowerCase()] ?? whole);
      this.#markup += this.#takeMark() + readable.replace(/</g, '&lt;');
      this.#lineIsEmpty = false;
    }
    this.#markup += markup;
  }

  #takeMark(): string {
    const mark = this.#mark;
    this.#mark = '';
    return mark;
  }
}

/**
 * Makes the markup of rich texts out of a page's HTML, as editors write it: blocks stand on lines of their own, what is
 * not closed is closed, and what is no element is shown as it stands.
 */
export const tidyHtml = (html: string): string => new HtmlTidier().tidy(html);
