import type { Texture } from 'pixi.js';
import { SharedTextures } from '#ui/animation/SharedTextures';
import { BloodUI } from './BloodUI';

/** A mark in place of a number: a dodge, a stun, a combo. */
export class BloodIconBmp extends BloodUI {
  static override readonly classType = 'com.scene.sceneElement.blood.BloodIconBmp';

  readonly #command = this.graphics.texture(SharedTextures.emptyTexture);

  set textBmpd(mark: Texture) {
    this.#command.texture = mark;
    this.#command.position.set(Math.floor(-mark.width / 2), Math.floor(-mark.height / 2));
  }
}
