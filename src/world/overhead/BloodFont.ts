/*
 * Lays out a picture and a line of font characters side by side, centred on the object's own
 * place. setDataProvider must come before num, since only num measures and positions the parts.
 */
import type { Texture } from 'pixi.js';
import { ConvertUtil } from '#core/text/ConvertUtil';
import { SharedTextures } from '#ui/animation/SharedTextures';
import { FontImage } from '#ui/text/FontImage';
import { BloodUI } from './BloodUI';
import type { NumberLook } from './numberLooks';

/** A number behind a picture. Large ones are told in "万" and "亿". */
export class BloodFont extends BloodUI {
  static override readonly classType = 'com.scene.sceneElement.blood.BloodFont';

  readonly prefix = this.graphics.texture(SharedTextures.emptyTexture);
  readonly font = this.addChild(Object.assign(new FontImage(), { chars: '0123456789.万亿' }));
  #spacing: NumberLook['spacing'] = [0, 0, 0];

  setDataProvider(prefix: Texture | undefined, fontSkin: string, spacing: NumberLook['spacing']): void {
    // A pooled object may still hold the picture of its last use, so a missing one is replaced
    // too.
    this.prefix.texture = prefix ?? SharedTextures.emptyTexture;
    this.font.skin = fontSkin;
    this.font.gap = spacing[0];
    this.#spacing = spacing;
  }

  /** The sign is not shown. */
  set num(value: number) {
    const { prefix, font } = this;
    const [, prefixGap, offset] = this.#spacing;
    font.text = ConvertUtil.tranWanAndYi(Math.abs(value));
    // Measured after the text is set. With a prefix 40 wide, a gap of -20 and text 100 wide, the
    // whole is 120: the prefix starts at -60 and the text at -40.
    this.mWidth = prefix.width + prefixGap + font.width;
    prefix.position.set(Math.floor(-this.mWidth / 2), -prefix.height / 2);
    font.move(prefix.x + prefix.width + prefixGap, offset - font.height / 2);
  }
}
