import { Texture } from 'pixi.js';
import { DrawCommand } from '../display/DrawList';
import { Skin } from '../loading/index';
import type { InlineBox } from './layOut';
import type { PictureMark } from './markup';

/** A picture in a text. It is blank until its texture has loaded. */
export class HtmlPicture implements InlineBox {
  /** What draws it. An animation may take it over. */
  readonly command = new DrawCommand(Texture.EMPTY);
  readonly src: string;
  readonly drop: number;
  readonly #mark: PictureMark;
  readonly #changed: () => void;
  #natural = { width: 0, height: 0 };
  #released = false;
  readonly #skin = new Skin(texture => this.#show(texture));

  constructor(mark: PictureMark, changed: () => void) {
    this.#mark = mark;
    this.src = mark.src;
    this.drop = mark.drop;
    this.#changed = changed;
    this.#skin.url = mark.src;
  }

  get width(): number {
    return this.#mark.width ?? this.#natural.width;
  }
  get height(): number {
    return this.#mark.height ?? this.#natural.height;
  }

  place(x: number, y: number): void {
    this.command.position.set(x, y);
    if (!this.#released && this.width && this.height) this.command.setSize(this.width, this.height);
  }

  /** Gives the command to an animation: from now on only that writes to it. */
  release(): DrawCommand {
    this.#released = true;
    this.#skin.url = '';
    return this.command;
  }

  #show(texture: Texture | null): void {
    if (this.#released) return;
    this.command.texture = texture ?? Texture.EMPTY;
    this.#natural = { width: texture?.width ?? 0, height: texture?.height ?? 0 };
    this.#changed();
  }
}
