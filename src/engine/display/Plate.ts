import { Container, NineSliceSprite, Sprite, Texture, TilingSprite } from 'pixi.js';

/** "top,right,bottom,left" or one number for all: edges that keep their size. A fifth number other than 0 repeats the picture. */
export type SizeGrid = string | number;

/** A stand-in that is drawn larger is a blur. */
const LARGEST_STAND_IN = 200;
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
  #size = { width: 0, height: 0 };
  #standsIn = false;

  get texture(): Texture {
    return this.#drawn.texture;
  }
  set texture(value: Texture | null | undefined) {
    this.#standsIn = false;
    this.#show(value);
  }

  /** Draws something else until the texture is there, unless the plate is large or keeps its edges. */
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
    const { texture } = this;
    this.#drawn.destroy();
    this.#drawn = this.addChild(stretchable(value));
    this.#show(texture);
  }

  fill(width: number, height: number): void {
    this.#size = { width, height };
    this.#resize();
  }

  #show(value: Texture | null | undefined): void {
    this.#drawn.texture = value ?? Texture.EMPTY;
    this.#resize();
  }

  #resize(): void {
    const { width, height } = this.#size;
    // The edges of another picture would show what lies beside the stand-in in its atlas.
    const fits = !this.#standsIn || (!this.#grid && Math.max(width, height) <= LARGEST_STAND_IN);
    this.#drawn.setSize(Math.max(fits ? width : 0, NOTHING), Math.max(fits ? height : 0, NOTHING));
  }
}
