import { Texture } from 'pixi.js';
import { timers } from '../time/Timers';
import { fontOf, isWide } from './fonts';
import { glyphPages } from './GlyphPages';
import { glyphTime } from './glyphTime';
import type { TextStyle } from './TextStyle';
import { type Font, measuringContext, systemHasChinese } from './Typeface';

/** The white picture of a character, and where it stands from the pen on the baseline. */
export interface Glyph {
  readonly texture: Texture;
  readonly x: number;
  readonly y: number;
  readonly font: Font;
}

const SLANT = 0.2;
/** Half of an outline lies under its glyph; a thin one would hardly be seen. */
const lineWidth = (stroke: number) => stroke + 1;

/** How far a character reaches from the pen on the baseline, in pixels of the device. */
function reachOf(char: string, font: Font, size: number) {
  const context = measuringContext();
  context.font = font.css(size);
  const box = context.measureText(char);
  // Older browsers tell only how wide it is, and get the room that any character may need.
  const { actualBoundingBoxLeft: left = size / 8, actualBoundingBoxRight: right = box.width + size / 8 } = box;
  const { actualBoundingBoxAscent: up = size, actualBoundingBoxDescent: down = size / 4 } = box;
  if (font.ready) return { left, right, up, down };
  // A stand-in keeps room for its successor.
  return {
    left: Math.max(left, 0),
    right: Math.max(right, size),
    up: Math.max(up, size),
    down: Math.max(down, size / 4),
  };
}

/** Draws glyphs anew whose font files have come, as far as each frame has time. */
class Successors {
  readonly #waiting: (() => void)[] = [];

  add(draw: () => void): void {
    this.#waiting.push(draw);
    timers.frameOnce(1, this, this.#draw);
  }

  #draw(): void {
    while (this.#waiting.length && !glyphTime.isUp) glyphTime.spend(this.#waiting.shift()!);
    if (this.#waiting.length) timers.frameOnce(1, this, this.#draw);
  }
}

const successors = new Successors();

/** The glyphs of one look. Colours make no difference: glyphs are white and tinted. */
class GlyphSet {
  readonly #style: TextStyle;
  readonly #stroke: number;
  readonly #glyphs = new Map<string, Glyph>();

  constructor(style: TextStyle, stroke: number) {
    this.#style = { ...style };
    this.#stroke = stroke && lineWidth(stroke);
  }

  /** Undefined when the frame has no time for a new one. */
  glyph(char: string): Glyph | undefined {
    const known = this.#glyphs.get(char);
    if (known) return known;
    const font = fontOf(char, this.#style);
    if (glyphTime.isUp) return undefined;
    const glyph = glyphTime.spend(() => this.#draw(char, font));
    this.#glyphs.set(char, glyph);
    return glyph;
  }

  #draw(char: string, font: Font): Glyph {
    const { resolution } = glyphPages;
    const size = this.#style.fontSize * resolution;
    const reach = reachOf(char, font, size);
    if (reach.up + reach.down <= 0) return { texture: Texture.EMPTY, x: 0, y: 0, font };
    const slant = this.#style.italic ? SLANT : 0;
    const line = this.#stroke * resolution;
    const edge = line / 2 + 1;
    const left = Math.floor(-reach.left - reach.down * slant - edge);
    const top = Math.floor(-reach.up - edge);
    const right = Math.ceil(reach.right + reach.up * slant + edge);
    const bottom = Math.ceil(reach.down + edge);
    const draw = (pen: CanvasRenderingContext2D) => {
      if (!font.ready && isWide(char) && !systemHasChinese()) return;
      pen.transform(1, 0, -slant, 1, -left, -top);
      pen.font = font.css(size);
      pen.fillStyle = pen.strokeStyle = '#fff';
      pen.lineWidth = line;
      pen.lineJoin = 'round';
      if (line) pen.strokeText(char, 0, 0);
      else pen.fillText(char, 0, 0);
    };
    const texture = glyphPages.add(right - left, bottom - top, draw);
    if (!font.ready) font.whenReady(() => successors.add(() => glyphPages.replace(texture, draw)));
    return { texture, x: left / resolution, y: top / resolution, font };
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
