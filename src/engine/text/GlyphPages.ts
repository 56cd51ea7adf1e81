import { DOMAdapter, Rectangle, Texture } from 'pixi.js';
import { clock } from '../time/clock';
import { later } from '../time/Later';
import { GrowingSource } from './GrowingSource';

/** In pixels of the device. */
const SIDE = 1024;
const GAP = 1;
const PAGES = 8;
const LONG_AGO = 10_000;

/** The pen stands at the upper left corner of the glyph's place. */
type Draw = (pen: CanvasRenderingContext2D) => void;

/** A picture that glyphs are drawn into, row by row. */
class GlyphPage {
  readonly #canvas = DOMAdapter.get().createCanvas(SIDE, SIDE);
  readonly #source: GrowingSource;
  readonly #resolution: number;
  #x = GAP;
  #y = GAP;
  #rowHeight = 0;

  constructor(resolution: number) {
    this.#resolution = resolution;
    this.#source = new GrowingSource({ resource: this.#canvas as HTMLCanvasElement, resolution });
  }

  /** Undefined when the page is full. */
  add(width: number, height: number, draw: Draw): Texture | undefined {
    if (this.#x + width > SIDE) {
      this.#x = GAP;
      this.#y += this.#rowHeight + GAP;
      this.#rowHeight = 0;
    }
    if (this.#y + height > SIDE) return undefined;
    const pen = this.#canvas.getContext('2d') as unknown as CanvasRenderingContext2D;
    pen.setTransform(1, 0, 0, 1, this.#x, this.#y);
    draw(pen);
    const scale = 1 / this.#resolution;
    const frame = new Rectangle(this.#x * scale, this.#y * scale, width * scale, height * scale);
    this.#x += width + GAP;
    this.#rowHeight = Math.max(this.#rowHeight, height);
    this.#source.touch(this.#y, height);
    return new Texture({ source: this.#source, frame });
  }

  holds({ source }: Texture): boolean {
    return source === this.#source;
  }

  /** Draws something else in the place of a glyph. */
  replace({ frame }: Texture, draw: Draw): void {
    const [x, y, width, height] = [frame.x, frame.y, frame.width, frame.height].map(length =>
      Math.round(length * this.#resolution),
    ) as [number, number, number, number];
    const pen = this.#canvas.getContext('2d') as unknown as CanvasRenderingContext2D;
    pen.save();
    pen.setTransform(1, 0, 0, 1, x, y);
    pen.beginPath();
    pen.rect(0, 0, width, height);
    pen.clip();
    pen.clearRect(0, 0, width, height);
    draw(pen);
    pen.restore();
    this.#source.touch(y, height);
  }

  upload(): void {
    this.#source.flush();
  }

  /** Frees the memory, although hidden texts may still hold its textures. */
  drop(): void {
    this.#canvas.width = this.#canvas.height = 1;
    this.#source.unload();
  }
}

/** The pictures that the glyphs of all texts share. When all are full they are thrown away, and what is shown is drawn anew. */
export class GlyphPages {
  #pages: GlyphPage[] = [];
  #room = PAGES;
  #droppedAt = Number.NEGATIVE_INFINITY;
  #resolution = 1;

  /** Changes whenever all glyphs drawn so far are gone. */
  generation = 0;

  /** Pixels of the device for one of the design. To be set when the stage is fitted to its window. */
  get resolution(): number {
    return this.#resolution;
  }
  set resolution(value: number) {
    if (value === this.#resolution) return;
    this.#resolution = value;
    this.clear();
  }

  /** Takes sizes in pixels of the device. */
  add(width: number, height: number, draw: Draw): Texture {
    const texture = this.#pages.at(-1)?.add(width, height, draw);
    later.add(this, this.upload);
    if (texture) return texture;
    if (this.#pages.length >= this.#room) this.#makeRoom();
    this.#pages.push(new GlyphPage(this.#resolution));
    return this.#pages.at(-1)!.add(width, height, draw) ?? Texture.EMPTY;
  }

  /** Draws a glyph anew where it stands: what shows it need not know. One whose page is gone stays away. */
  replace(texture: Texture, draw: Draw): void {
    this.#pages.find(page => page.holds(texture))?.replace(texture, draw);
    later.add(this, this.upload);
  }

  /** Hands new glyphs to the renderer, once for each page. */
  upload(): void {
    for (const page of this.#pages) page.upload();
  }

  /** Pages that are full again so soon are all in use: then one more is needed. */
  #makeRoom(): void {
    const now = clock.steady();
    if (now - this.#droppedAt < LONG_AGO) {
      this.#room++;
      return;
    }
    this.#droppedAt = now;
    this.clear();
  }

  /** Throws all glyphs away. What is shown is drawn anew. */
  clear(): void {
    for (const page of this.#pages) page.drop();
    this.#pages = [];
    this.generation++;
  }
}

export const glyphPages = new GlyphPages();
