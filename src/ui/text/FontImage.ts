import { DebugAlert } from '#core/DebugAlert';
import { log } from '#core/globals';
import { type Digit, DigitText, isFile, textures } from '#engine';

const POINTS = '.,';
const POINT_SHARE = 1.6;

const isWide = (char: string) => char.charCodeAt(0) > 255;

/** Numbers in drawn characters, with a gap of their own for digits, points and wide characters such as "万". */
export class FontImage extends DigitText {
  #numGap = 0;
  #pointGap = 0;

  /** Between two digits; 0 takes the gap of wide characters. */
  get numGap(): number {
    return this.#numGap || this.gap;
  }
  set numGap(value: number) {
    this.#numGap = value;
    this.textChanged();
  }

  /** Beside a point; 0 derives it from the digits' gap. */
  get pointGap(): number {
    return this.#pointGap || Math.floor(POINT_SHARE * this.numGap);
  }
  set pointGap(value: number) {
    this.#pointGap = value;
    this.textChanged();
  }

  protected override cutDigits(): readonly Digit[] {
    const digits = super.cutDigits();
    if (!digits.length && this.#lacksPicture) {
      log('UI', `获取字体异常${this.skin}|${this.chars}`);
      log('UI', DebugAlert.alert_message(`缺少资源${this.skin}`));
    }
    return digits;
  }

  /** A file may still be on its way, and the atlas of a closed window may have gone. */
  get #lacksPicture(): boolean {
    return !!this.text && !!this.skin && this.onStage && !isFile(this.skin) && !textures.find(this.skin);
  }

  protected override gapBetween(left: Digit, right: Digit): number {
    return (this.#gapOf(left.char) + this.#gapOf(right.char)) >> 1;
  }

  /** Flush right, points stand as wide as digits, so that changing numbers do not jump. */
  #gapOf(char: string): number {
    if (isWide(char)) return this.gap;
    const flushRight = this.align === 'right' && this.hasWidth;
    return POINTS.includes(char) && !flushRight ? this.pointGap : this.numGap;
  }
}
