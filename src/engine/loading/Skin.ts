import type { Texture } from 'pixi.js';
import { isFile, plainUrl } from './content';
import { loader } from './Loader';
import { textures } from './textures';

/**
 * What a control wears, by url: an atlas frame ("common/btn_1.png") or a picture file ("res/icon/1.png").
 *
 * The owner is called with the texture as soon as there is one, and with null while there is none: it then shows
 * the placeholder. Files are loaded on demand, frames appear with their atlas.
 */
export class Skin {
  readonly #show: (texture: Texture | null) => void;
  readonly #place = textures.followers.join(this);
  #url = '';
  #texture: Texture | null = null;

  constructor(show: (texture: Texture | null) => void) {
    this.#show = show;
  }

  get url(): string {
    return this.#url;
  }
  set url(value: string) {
    if (value === this.#url) return;
    this.#url = value;
    textures.followers.move(this.#place, plainUrl(value));
    this.refresh();
    if (!this.#texture && isFile(value)) loader.loadForSkin(value);
  }

  get texture(): Texture | null {
    return this.#texture;
  }

  get loaded(): boolean {
    return this.#texture !== null;
  }

  /** The texture has come or gone. */
  refresh(): void {
    this.#texture = (this.#url && textures.find(this.#url)) || null;
    this.#show(this.#texture);
  }
}
