import { Texture as SpineTexture } from '@esotericsoftware/spine-core';
import type { Texture } from 'pixi.js';

/** What the reader knows of a page; it asks for the size alone. */
export class Page extends SpineTexture {
  constructor(readonly texture: Texture) {
    super({ width: texture.width, height: texture.height } as ImageBitmap);
  }
  setFilters(): void {}
  setWraps(): void {}
  dispose(): void {}
}
