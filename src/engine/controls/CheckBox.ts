import type { Label } from '../text/index';
import { Button } from './Button';
import { controlDefaults } from './defaults';

/** A tick with its caption to the right. It ticks itself, unless `toggle` is off and the caller does it. */
export class CheckBox extends Button {
  override toggle = true;

  protected override get deaf(): boolean {
    return false;
  }

  /** The last picture is the tick, which only a selected box may show. */
  protected override pointerState(state: number): void {
    super.pointerState(Math.max(0, Math.min(state, this.stateNum - 2)));
  }

  protected override makeCaption(): Label {
    const caption = super.makeCaption();
    caption.align = 'left';
    caption.right = caption.top = caption.bottom = undefined;
    caption.centerY = 0;
    return caption;
  }

  protected override measureWidth(): number {
    return this.label ? this.#captionX + this.caption.width : this.#tickWidth;
  }
  protected override measureHeight(): number {
    return Math.max(this.#tickHeight, this.label ? this.caption.height : 0);
  }

  protected override fit(): void {
    this.skinPlate.y = (this.height - this.#tickHeight) / 2;
    this.skinPlate.fill(this.#tickWidth, this.#tickHeight);
    if (this.label && this.caption.left !== this.#captionX) this.caption.left = this.#captionX;
  }

  get #tickWidth(): number {
    return this.skinTexture?.width ?? 0;
  }
  get #tickHeight(): number {
    return (this.skinTexture?.height ?? 0) / this.stateNum;
  }
  get #captionX(): number {
    return this.#tickWidth + controlDefaults.checkGap;
  }
}
