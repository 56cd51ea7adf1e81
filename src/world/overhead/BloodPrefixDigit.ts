/*
 * Builds a number from separate digit textures and centres it on its own place. setDataProvider
 * only stores the pictures and spacing; setting num then picks the cells, measures the whole and
 * places everything. The draw commands are kept and used again for the next number.
 */
import type { Texture } from 'pixi.js';
import type { DrawCommand } from '#engine';
import { SharedTextures } from '#ui/animation/SharedTextures';
import { BloodUI } from './BloodUI';
import type { NumberLook } from './numberLooks';

/** A whole number between two pictures, one draw command for each digit. */
export class BloodPrefixDigit extends BloodUI {
  static override readonly classType = 'com.scene.sceneElement.blood.BloodPrefixDigit';

  digitHeight = 0;

  readonly #commands: DrawCommand[] = [];
  #prefix = SharedTextures.emptyTexture;
  #suffix: Texture | undefined;
  #digits: readonly Texture[] = [];
  #spacing: NumberLook['spacing'] = [0, 0, 0];

  /** With more than ten cells, the first is a prefix and the digits follow it. */
  setDataProvider(
    prefix: Texture | undefined,
    cells: readonly Texture[],
    spacing: NumberLook['spacing'] = [0, 0, 0],
    suffix?: Texture,
  ): void {
    const hasPrefix = cells.length > 10;
    // A prefix passed in wins over the first cell, but with more than ten cells that cell is still
    // cut off, so that index 0 is the digit 0.
    this.#prefix = prefix ?? (hasPrefix ? cells[0]! : SharedTextures.emptyTexture);
    this.#digits = hasPrefix ? cells.slice(1) : cells;
    this.#spacing = spacing;
    this.#suffix = suffix;
  }

  /** The sign is not shown, and a fraction is rounded up. */
  set num(value: number) {
    const [gap, prefixGap, offset] = this.#spacing;
    const prefix = this.#prefix;
    const suffix = this.#suffix;
    const { width = 0, height = 0 } = this.#digits[0] ?? {};
    // For example, -12.3 becomes 13 and takes cells 1 and 3. A digit without a cell is left out.
    const digits = [...`${Math.ceil(Math.abs(value))}`].flatMap(digit => this.#digits[Number(digit)] ?? []);
    const pictures = suffix ? [...digits, suffix] : digits;
    // All digits step by the width of the cell for 0. With a prefix 30 wide, a prefix gap of -5
    // and three digits 20 wide with a gap of -7, the width is 30 - 5 + 39 = 64, and the digits
    // start at -7, 6 and 19.
    this.mWidth = prefix.width + prefixGap + digits.length * (width + gap) + (suffix?.width ?? 0);
    this.digitHeight = Math.max(height, prefix.height);

    const left = -this.mWidth / 2;
    const first = left + prefix.width + prefixGap;
    // Hides what an earlier, longer number drew; #draw brings back the commands that are needed
    // now.
    for (const command of this.#commands) command.scale.set(0);
    this.#draw(0, prefix, left, 0);
    for (const [i, picture] of pictures.entries()) this.#draw(i + 1, picture, first + i * (width + gap), offset);
  }

  #draw(index: number, picture: Texture, x: number, middle: number): void {
    // Command 0 is the prefix, and the digits and suffix follow from 1. A command is made only
    // when a number is longer than those before it.
    const command = (this.#commands[index] ??= this.graphics.texture(picture));
    command.texture = picture;
    command.scale.set(1);
    command.position.set(x, middle - picture.height / 2);
  }
}
