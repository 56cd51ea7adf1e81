import { Color, Container, Sprite, Texture } from 'pixi.js';
import { later } from '../time/Later';
import { arrivals, isWide } from './fonts';
import { glyphPages } from './GlyphPages';
import { glyphsOf } from './glyphs';
import { glyphTime } from './glyphTime';
import type { Fragment } from './layOut';
import { isPainted } from './Typeface';

/** More sprites than this are not kept for the next text. */
const MANY = 2000;

const WHITE = 0xffffff;
const colors = new Map<string, number>();

/** Texts from outside may name a colour that there is not: it shows as black. */
function readColor(color: string): number {
  try {
    return new Color(color).toNumber();
  } catch {
    return 0;
  }
}

function colorNumber(color: string): number {
  let number = colors.get(color);
  if (number === undefined) colors.set(color, (number = readColor(color)));
  return number;
}

/** Draws text that is laid out, as one sprite for each glyph, outlines below. */
export class GlyphLayer extends Container {
  readonly #sprites: Sprite[] = [];
  #used = 0;
  #generation = 0;
  #arrivals = 0;
  /** Some characters were measured in the system's font, since their files were not there yet. */
  #guessed = false;
  /** Some glyphs are missing: the frame had no time for them. */
  #postponed = false;

  /** The owner draws again when the glyphs are gone, when characters have other widths, or when there is time again. */
  constructor(redraw: (fontsCame: boolean) => void) {
    super();
    const goOn = () => this.#postponed && !glyphTime.isUp && redraw(this.#fontsCame);
    this.onRender = () => {
      if (this.#postponed) later.add(this, goOn);
      if (!this.#fontsCame && this.#generation === glyphPages.generation) return;
      redraw(this.#fontsCame);
      later.runNow(glyphPages, glyphPages.upload);
    };
  }

  /** Lets the sprites of a very long text go. Says whether it had so many. */
  shed(): boolean {
    if (this.#sprites.length <= MANY) return false;
    const glyphs = new Set<Container>(this.#sprites.splice(0));
    for (const child of this.removeChildren().reverse()) {
      if (glyphs.has(child)) child.destroy();
      else this.addChild(child);
    }
    return true;
  }

  draw(fragments: readonly Fragment[]): void {
    this.shed();
    this.#used = 0;
    this.#guessed = this.#postponed = false;
    this.#generation = glyphPages.generation;
    this.#arrivals = arrivals.count;
    for (const fragment of fragments) if (fragment.style.stroke) this.#drawGlyphs(fragment, fragment.style.stroke);
    for (const fragment of fragments) {
      this.#drawGlyphs(fragment, 0);
      const { style, ascent, piece } = fragment;
      if (piece.box) continue;
      if (style.underline) this.#drawLine(fragment, ascent + style.fontSize * 0.12);
      if (style.strike) this.#drawLine(fragment, ascent - style.fontSize * 0.36);
    }
    // A spare sprite stays and keeps its texture: else PixiJS would gather the whole scene anew.
    for (let i = this.#used; i < this.#sprites.length; i++) this.#sprites[i]!.scale.set(0);
  }

  /** Since the text was drawn, so that it must be measured anew. */
  get #fontsCame(): boolean {
    return this.#arrivals < (this.#guessed ? arrivals.count : arrivals.sheets);
  }

  /** A letter and its outline come in the same frame: each waits until there is time for the other. */
  #drawGlyphs({ style, atoms, x, y, ascent }: Fragment, stroke: number): void {
    const glyphs = glyphsOf(style, stroke);
    const partners = style.stroke ? glyphsOf(style, stroke ? 0 : style.stroke) : glyphs;
    const color = colorNumber(stroke ? style.strokeColor : style.color);
    const { resolution } = glyphPages;
    let pen = x;
    for (const { char, width } of atoms) {
      const glyph = char !== '' && partners.glyph(char) ? glyphs.glyph(char) : undefined;
      if (glyph && glyph.texture !== Texture.EMPTY) {
        const sprite = this.#next(glyph.texture, !stroke && isPainted(char, glyph.font) ? WHITE : color);
        sprite.position.set(Math.round(pen * resolution) / resolution + glyph.x, y + ascent + glyph.y);
      }
      if (glyph) this.#guessed ||= !glyph.font.ready && !isWide(char);
      else if (char !== '') this.#postponed = true;
      pen += width;
    }
  }

  #drawLine({ style, x, y, width }: Fragment, below: number): void {
    const line = this.#next(Texture.WHITE, colorNumber(style.color));
    line.position.set(x, Math.round(y + below));
    // Thinner than a pixel of the device, it would be drawn in some places only.
    line.scale.set(width, Math.max(1, 1 / glyphPages.resolution, Math.round(style.fontSize / 16)));
  }

  #next(texture: Texture, color: number): Sprite {
    const sprite = (this.#sprites[this.#used] ??= this.addChild(new Sprite()));
    this.#used++;
    sprite.texture = texture;
    sprite.tint = color;
    sprite.scale.set(1);
    return sprite;
  }
}
