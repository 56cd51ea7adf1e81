import { Container, NineSliceSprite, Sprite, Texture, TilingSprite } from 'pixi.js';

/** "top,right,bottom,left" or one number for all: edges that keep their size. A fifth number other than 0 repeats the picture. */
export type SizeGrid = string | number;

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

  get texture(): Texture {
    return this.#drawn.texture;
  }
  set texture(value: Texture | null | undefined) {
    this.#drawn.texture = value ?? Texture.EMPTY;
    this.#resize();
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
    this.texture = texture;
  }

  fill(width: number, height: number): void {
    this.#size = { width, height };
    this.#resize();
  }

  #resize(): void {
    this.#drawn.setSize(Math.max(this.#size.width, 0.001), Math.max(this.#size.height, 0.001));
  }
}
