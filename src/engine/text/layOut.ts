import { charactersOf } from './charactersOf';
import { advanceOf, isWide } from './fonts';
import type { Align, TextStyle } from './TextStyle';

/** Something other than characters that stands in a line. */
export interface InlineBox {
  readonly width: number;
  readonly height: number;
  /** How far it stands below the line of the text. */
  readonly drop?: number;
}

/** A stretch of a paragraph in one style: characters or a box. */
export interface Piece {
  readonly text?: string;
  readonly box?: InlineBox;
  /** Where it differs from the style of the whole text. */
  readonly style?: Partial<TextStyle>;
  readonly href?: string | undefined;
}

export interface Paragraph {
  readonly pieces: readonly Piece[];
  readonly align?: Align | undefined;
}

/** One character or box. */
interface Atom {
  readonly run: { readonly piece: Piece; readonly style: TextStyle };
  readonly char: string;
  readonly width: number;
}

/** A piece, or what stands of it on one line, in its place. */
export interface Fragment {
  readonly piece: Piece;
  readonly style: TextStyle;
  readonly atoms: readonly Atom[];
  x: number;
  /** The upper edge. */
  y: number;
  readonly width: number;
  readonly height: number;
  /** From the upper edge to the line on which the characters stand. */
  readonly ascent: number;
}

export interface TextLayout {
  readonly fragments: readonly Fragment[];
  /** Of the widest line. */
  readonly width: number;
  readonly height: number;
}

export interface LayoutOptions {
  /** The width in which lines are aligned, and broken unless `wraps` is off. By default as wide as the text. */
  room?: number | undefined;
  wraps?: boolean;
  readonly leading?: number;
  readonly align?: Align;
  /** Share of their font size that letters are drawn in. */
  scale?: number;
  /** Boxes stand in the middle of their line, whatever their drop says. */
  readonly centered?: boolean;
}

/** Height of a line as a share of the font size. */
export const LINE_HEIGHT = 1.2;
/** Share of the font size that lies above the baseline in a line. The characters' square is then in its middle. */
const ASCENT = 0.98;
/** From the baseline down to the lower edge of the characters' square. */
const SQUARE_DESCENT = 0.12;

const NOT_FIRST = new Set('，。！？；：、）》」』】”’…％%,.!?;:)]}');
const NOT_LAST = new Set('（《「『【“‘([{');
/** How much of the free room lies before a text. */
export const START_SHARE: Readonly<Record<Align, number>> = { left: 0, center: 0.5, right: 1 };

const standsAlone = ({ char }: Atom) => char === '' || isWide(char);

function scaled(style: TextStyle, scale: number): TextStyle {
  return scale === 1 ? style : { ...style, fontSize: Math.round(style.fontSize * scale) };
}

function atomsOf({ pieces }: Paragraph, base: TextStyle, scale: number): Atom[] {
  const atoms: Atom[] = [];
  const plain = scaled(base, scale);
  for (const piece of pieces) {
    const style = piece.style ? scaled({ ...base, ...piece.style }, scale) : plain;
    const run = { piece, style };
    if (piece.box) atoms.push({ run, char: '', width: piece.box.width });
    for (const char of charactersOf(piece.text ?? ''))
      atoms.push({ run, char, width: advanceOf(char, style) * style.fontSize });
  }
  return atoms;
}

function canBreak(before: Atom, after: Atom): boolean {
  if (NOT_FIRST.has(after.char) || NOT_LAST.has(before.char)) return false;
  return before.char === ' ' || standsAlone(before) || standsAlone(after);
}

/** Breaks between wide characters and after blanks; inside a word only when it alone is too long. */
function breakLines(atoms: readonly Atom[], room: number): (readonly Atom[])[] {
  if (room === Number.POSITIVE_INFINITY) return [atoms];
  const lines: Atom[][] = [];
  let start = 0;
  let breakAt = 0;
  let width = 0;
  let widthAtBreak = 0;
  for (let i = 0; i < atoms.length; i++) {
    const atom = atoms[i]!;
    if (i > start && canBreak(atoms[i - 1]!, atom)) {
      breakAt = i;
      widthAtBreak = width;
    }
    if (width + atom.width > room && i > start && atom.char !== ' ') {
      const end = breakAt > start ? breakAt : i;
      width -= breakAt > start ? widthAtBreak : width;
      lines.push(atoms.slice(start, end));
      start = end;
    }
    width += atom.width;
  }
  lines.push(atoms.slice(start));
  return lines;
}

/** A blank at which a line was broken takes no room. */
function withoutLastBlank(line: readonly Atom[]): readonly Atom[] {
  let end = line.length;
  while (end > 0 && line[end - 1]!.char === ' ') end--;
  return line.slice(0, end);
}

function fragment(atoms: readonly Atom[], x: number, centered: boolean): Fragment {
  const { piece, style } = atoms[0]!.run;
  let width = 0;
  for (const atom of atoms) width += atom.width;
  const { box } = piece;
  if (!box) {
    const height = Math.ceil(style.fontSize * LINE_HEIGHT);
    return { piece, style, atoms, x, y: 0, width, height, ascent: Math.round(style.fontSize * ASCENT) };
  }
  const lowerEdge = centered
    ? box.height / 2 - style.fontSize * (0.5 - SQUARE_DESCENT)
    : style.fontSize * SQUARE_DESCENT + (box.drop ?? 0);
  return { piece, style, atoms, x, y: 0, width, height: box.height, ascent: Math.round(box.height - lowerEdge) };
}

function fragmentsOf(line: readonly Atom[], centered: boolean): Fragment[] {
  const fragments: Fragment[] = [];
  let x = 0;
  for (let start = 0, i = 1; i <= line.length; i++) {
    if (line[i]?.run === line[start]!.run) continue;
    const next = fragment(line.slice(start, i), x, centered);
    fragments.push(next);
    x += next.width;
    start = i;
  }
  return fragments;
}

interface Line {
  readonly fragments: readonly Fragment[];
  readonly width: number;
  readonly height: number;
  readonly align: Align;
}

/** Stands the pieces of a line on one baseline. An empty line is as high as one with text. */
function lineOf(fragments: readonly Fragment[], { fontSize }: TextStyle, align: Align): Line {
  let ascent = fragments.length ? 0 : Math.round(fontSize * ASCENT);
  let descent = fragments.length ? 0 : Math.ceil(fontSize * LINE_HEIGHT) - ascent;
  let width = 0;
  for (const one of fragments) {
    ascent = Math.max(ascent, one.ascent);
    descent = Math.max(descent, one.height - one.ascent);
    width += one.width;
  }
  for (const one of fragments) one.y = ascent - one.ascent;
  return { fragments, width, height: ascent + descent, align };
}

/** Puts text into lines. Sizes are known at once, also of characters whose font file is still on its way. */
export function layOut(paragraphs: readonly Paragraph[], style: TextStyle, options: LayoutOptions = {}): TextLayout {
  const { room, wraps = true, leading = 0, align = 'left', scale = 1, centered = false } = options;
  const limit = wraps && room !== undefined ? room : Number.POSITIVE_INFINITY;
  const gap = Math.round(leading * scale);
  const lines = paragraphs.flatMap(paragraph =>
    breakLines(atomsOf(paragraph, style, scale), limit).map((atoms, index, { length }) => {
      const kept = index < length - 1 ? withoutLastBlank(atoms) : atoms;
      return lineOf(fragmentsOf(kept, centered), scaled(style, scale), paragraph.align ?? align);
    }),
  );
  const width = Math.ceil(lines.reduce((widest, line) => Math.max(widest, line.width), 0));
  const block = limit === room ? room : Math.max(width, room ?? 0);
  let y = 0;
  for (const line of lines) {
    const x = Math.floor((block - line.width) * START_SHARE[line.align]);
    for (const one of line.fragments) {
      one.x += x;
      one.y += y;
    }
    y += line.height + gap;
  }
  return { fragments: lines.flatMap(line => line.fragments), width, height: lines.length ? y - gap : 0 };
}
