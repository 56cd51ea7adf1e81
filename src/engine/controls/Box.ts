/*
 * A colour tints a white texture on a plate that is made once, and each fit stretches that plate
 * over the whole box.
 */
import { Texture } from 'pixi.js';
import { DisplayNode } from '../display/DisplayNode';
import { Plate } from '../display/Plate';

/** Groups controls, on a coloured ground if it is given one. */
export class Box extends DisplayNode {
  #ground?: Plate;
  #backColor = '';

  get backColor(): string {
    return this.#backColor;
  }
  set backColor(value: string) {
    this.#backColor = value;
    this.#ground ??= this.addBack(new Plate());
    // An empty colour takes the texture off but keeps the plate for the next one.
    this.#ground.texture = value ? Texture.WHITE : null;
    this.#ground.tint = value || 0xffffff;
    this.resized();
  }

  protected override fit(): void {
    this.#ground?.fill(this.width, this.height);
  }
}
