import { Texture } from 'pixi.js';
import { fontOf } from './fonts';
import { glyphPages } from './GlyphPages';
import { glyphTime } from './glyphTime';
import type { TextStyle } from './TextStyle';
import { measuringContext } from './Typeface';

/** The white picture of a character, and where it stands from the pen on the baseline. */
export interface Glyph {
  readonly texture: Texture;
  readonly x: number;
  readonly y: number;
}

const BLANK: Glyph = { texture: Texture.EMPTY, x: 0, y: 0 };
const SLANT = 0.2;

/** Half of an outline lies under its glyph; a thin one would hardly be seen. */
const lineWidth = (stroke: number) => stroke + 1;

/** The glyphs of one look. Colours make no difference: glyphs are white and tinted. */
class GlyphSet {
  readonly #style: TextStyle;
  readonly #stroke: number;
  readonly #glyphs = new Map<string, Glyph>();

  constructor(style: TextStyle, stroke: number) {
    this.#style = { ...style };
    this.#stroke = stroke && lineWidth(stroke);
  }

  /** Undefined while the character's font file is on its way, and when the frame has no time for a new one. */
  glyph(char: string): Glyph | undefined {
    const known = this.#glyphs.get(char);
    if (known) return known;
    const font = fontOf(char, this.#style);
    if (!font.ready || glyphTime.isUp) return undefined;
    const glyph = glyphTime.spend(() => this.#draw(char, font.css(this.#style.fontSize * glyphPages.resolution)));
    this.#glyphs.set(char, glyph);
    return glyph;
  }

  #draw(char: string, font: string): Glyph {
    const { resolution } = glyphPages;
    const context = measuringContext();
    context.font = font;
    const box = context.measureText(char);
    const up = box.actualBoundingBoxAscent;
    const down = box.actualBoundingBoxDescent;
    if (up + down <= 0) return BLANK;
    const slant = this.#style.italic ? SLANT : 0;
    const line = this.#stroke * resolution;
    const edge = line / 2 + 1;
    const left = Math.floor(-box.actualBoundingBoxLeft - down * slant - edge);
    const top = Math.floor(-up - edge);
    const right = Math.ceil(box.actualBoundingBoxRight + up * slant + edge);
    const bottom = Math.ceil(down + edge);
    const texture = glyphPages.add(right - left, bottom - top, pen => {
      pen.transform(1, 0, -slant, 1, -left, -top);
      pen.font = font;
      pen.fillStyle = pen.strokeStyle = '#fff';
      pen.lineWidth = line;
      pen.lineJoin = 'round';
      if (line) pen.strokeText(char, 0, 0);
      else pen.fillText(char, 0, 0);
    });
    return { texture, x: left / resolution, y: top / resolution };
  }
}

let sets = new Map<string, GlyphSet>();
let generation = 0;

/** The glyphs of a style, or their outlines. */
export function glyphsOf(style: TextStyle, stroke = 0): GlyphSet {
  if (generation !== glyphPages.generation) {
    generation = glyphPages.generation;
    // What was on show must not blink.
    if (sets.size) glyphTime.waive();
    sets = new Map();
  }
  const { font, fontSize, bold, italic } = style;
  const key = `${font}|${fontSize}|${bold}|${italic}|${stroke}`;
  let set = sets.get(key);
  if (!set) sets.set(key, (set = new GlyphSet(style, stroke)));
  return set;
}
