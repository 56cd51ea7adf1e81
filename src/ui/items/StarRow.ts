/*
 * Draws a row of equal stars in place of the row drawn before.
 */
import { DisplayNode, textures } from '#engine';

const SIZE = 17;
const STEP = 16;

/** A row of small stars. */
export class StarRow extends DisplayNode {
  show(count: number, skin: string): void {
    const star = textures.find(skin);
    this.graphics.clear();
    // Without a texture for the skin the row stays empty.
    for (let index = 0; star && index < count; index++) {
      this.graphics.texture(star, index * STEP, 0, { width: SIZE, height: SIZE });
    }
  }
}
