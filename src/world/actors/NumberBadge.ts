import type { Texture } from 'pixi.js';
import { DisplayNode } from '#engine';
import { FontImage } from '#ui/text/FontImage';

/** A number in drawn digits, and where it stands on its picture. */
export interface BadgeNumber {
  readonly skin: string;
  readonly chars: string;
  readonly numGap: number;
  readonly value: number | string;
  /** Of the whole badge. Without it, picture and number together are centred. */
  readonly x?: number;
  readonly textX?: number;
  /** In the middle of the picture's height without it. */
  readonly textY?: number;
}

/** A picture with a number, over an actor's head. */
export class NumberBadge extends DisplayNode {
  readonly digits = this.addChild(Object.assign(new FontImage(), { name: 'font_digit' }));

  show(picture: Texture, { skin, chars, numGap, value, x, textX = 0, textY }: BadgeNumber): void {
    const { digits } = this;
    this.graphics.clear();
    this.graphics.texture(picture);
    Object.assign(digits, { skin, chars, numGap, gap: numGap + 5, text: value });
    digits.move(textX, textY ?? (picture.height - digits.height) >> 1);
    this.height = picture.height;
    this.x = x ?? -((picture.width + digits.width) >> 1);
  }
}
