import { Container, NineSliceSprite, Sprite, Texture, TilingSprite } from 'pixi.js';

/** "top,right,bottom,left" or one number for all: edges that keep their size. A fifth number other than 0 repeats the picture. */
export type SizeGrid = string | number;

/** The cell of an item has room for it. What is larger stands on something that a stand-in would only darken. */
const LARGEST_STAND_IN = 100;
/** What is as large as this hides all that lies below it, also while its picture is on its way. */
const SCREEN = { width: 720, height: 1280 };
const DARK = 0x0d171b;
const WHITE = 0xffffff;
const NOTHING = 0.001;

type Stretched = Sprite | NineSliceSprite | TilingSprite;

function stretchable(grid: SizeGrid): Stretched {
  const edges = String(grid).split(',').map(Number);
  const [topHeight = 0, rightWidth = topHeight, bottomHeight = topHeight, leftWidth = rightWidth, repeat = 0] = edges;
  if (repeat) return new TilingSprite(Texture.EMPTY);
  if (!edges.some(edge => edge > 0)) return new Sprite(Texture.EMPTY);
  return new NineSliceSprite({ texture: Texture.EMPTY, topHeight, rightWidth, bottomHeight, leftWidth });
}

/** A texture drawn at any size: stretched, with edges that keep their size, or repeated. */
export class Plate extends Container {
  #grid: SizeGrid = '';
  #drawn: Stretched = this.addChild(new Sprite(Texture.EMPTY));
  #texture = Texture.EMPTY;
  #size = { width: 0, height: 0 };
  #standsIn = false;

  get texture(): Texture {
    return this.#texture;
  }
  set texture(value: Texture | null | undefined) {
    this.#standsIn = false;
    this.#show(value);
  }

  /**
   * Draws something else until the texture is there: nothing where the plate is large or keeps its edges, a dark ground
   * where it covers the screen.
   */
  standIn(value: Texture): void {
    this.#standsIn = true;
    this.#show(value);
  }

  get grid(): SizeGrid {
    return this.#grid;
  }
  set grid(value: SizeGrid) {
    if (value === this.#grid) return;
    this.#grid = value;
    this.#drawn.destroy();
    this.#drawn = this.addChild(stretchable(value));
    this.#draw();
  }

  fill(width: number, height: number): void {
    this.#size = { width, height };
    this.#draw();
  }

  #show(value: Texture | null | undefined): void {
    this.#texture = value ?? Texture.EMPTY;
    this.#draw();
  }

  #draw(): void {
    const { width, height } = this.#size;
    const isBackdrop = this.#standsIn && !this.#grid && width >= SCREEN.width && height >= SCREEN.height;
    // The edges of another picture would show what lies beside the stand-in in its atlas.
    const fits = !this.#standsIn || isBackdrop || (!this.#grid && Math.max(width, height) <= LARGEST_STAND_IN);
    this.#drawn.texture = isBackdrop ? Texture.WHITE : this.#texture;
    this.#drawn.tint = isBackdrop ? DARK : WHITE;
    this.#drawn.setSize(Math.max(fits ? width : 0, NOTHING), Math.max(fits ? height : 0, NOTHING));
  }
}
