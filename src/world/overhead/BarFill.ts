import { Texture } from 'pixi.js';
import { TweenMin } from '#core/tween/TweenMin';
import { tweenTo } from '#core/tween/tweenTo';
import { cutTexture, DisplayNode } from '#engine';

const SLIDE_MS = 100;

/** The left parts of each picture, by their width. A clip for each bar would have every bar drawn by itself. */
const leftParts = new WeakMap<Texture, Texture[]>();

function leftPart(picture: Texture, width: number): Texture {
  if (width >= picture.width) return picture;
  let parts = leftParts.get(picture);
  if (!parts) leftParts.set(picture, (parts = []));
  return (parts[width] ??= cutTexture(picture, 0, 0, width, picture.height));
}

/** The coloured part of a bar: so many pixels of a picture, from the left. */
export class BarFill extends DisplayNode {
  readonly #command = this.graphics.texture(Texture.EMPTY);
  #picture = Texture.EMPTY;
  #shown = 0;

  get picture(): Texture {
    return this.#picture;
  }
  set picture(value: Texture) {
    this.#picture = value;
    this.#draw();
  }

  get shown(): number {
    return this.#shown;
  }
  set shown(width: number) {
    this.#shown = width;
    this.#draw();
  }

  /** An empty bar has its width at once. */
  slideTo(width: number): void {
    TweenMin.kill(this);
    if (!this.#shown) this.shown = width;
    else if (width !== this.#shown) tweenTo<BarFill>(this, SLIDE_MS, { shown: width });
  }

  empty(): void {
    TweenMin.kill(this);
    this.shown = 0;
  }

  #draw(): void {
    const width = Math.ceil(this.#shown);
    this.#command.texture = leftPart(this.#picture, Math.max(1, width));
    this.#command.scale.x = width > 0 ? 1 : 0;
  }
}
