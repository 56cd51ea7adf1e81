import type { Texture } from 'pixi.js';
import { Button, Clip, urlOf } from '#engine';
import { Cooling, type CoolingLook } from './Cooling';

const DOWN = 2;

/**
 * A button whose label may be a picture or run from top to bottom, and that can show how long it has to cool down.
 * A toggle button with more than three pictures shows the second half of them while it is selected.
 */
export class ButtonPlus extends Button {
  #labelStateNum = 3;
  #labelLayout = 'horizontal';
  #labelLeading = 3;
  #labelSkinPadding = '';
  #words = '';
  #picture?: Clip;
  #labelShown = true;
  #cooling?: Cooling;

  override get label(): string {
    return this.#words;
  }
  override set label(value: string) {
    this.#words = value.trim();
    this.#write();
  }

  /** "horizontal", or "vertical" for one character on each line. */
  get labelLayout(): string {
    return this.#labelLayout;
  }
  set labelLayout(value: string) {
    this.#labelLayout = value;
    this.#write();
  }

  /** Between the characters of a vertical label. */
  get labelLeading(): number {
    return this.#labelLeading;
  }
  set labelLeading(value: number) {
    this.#labelLeading = value;
    this.#write();
  }

  /** A picture that stands on the button as its label. */
  get labelSkin(): string {
    return this.#picture?.skin ?? '';
  }
  set labelSkin(value: string) {
    if (!value && !this.#picture) return;
    this.#picture ??= this.#makePicture();
    this.#picture.skin = value;
  }

  /** The same from a texture that has been loaded. */
  set labelTexture(value: Texture | null) {
    this.labelSkin = value ? urlOf(value) : '';
  }

  /**
   * How many pictures the label skin holds, one below the other. They show only when there is one for all states or
   * one for each.
   */
  get labelStateNum(): number {
    return this.#labelStateNum;
  }
  set labelStateNum(value: number) {
    this.#labelStateNum = Math.min(Math.max(value, 1), 6);
    this.redraw();
  }

  /** "top,right,bottom,left": distances of the label picture. Where they are 0 it stands in the middle. */
  get labelSkinPadding(): string {
    return this.#labelSkinPadding;
  }
  set labelSkinPadding(value: string) {
    this.#labelSkinPadding = value;
    this.#placePicture();
  }

  /**
   * Shows for some ms that the button cannot be used again yet; keeping the player from it is up to the caller. With a
   * mask, a darkness in the shape of that picture clears clockwise; with text, the seconds left stand in for the label.
   */
  startCooling(ms: number, maskSkin = '', showText = false, look: CoolingLook = {}): void {
    this.#cooling?.destroy();
    this.#cooling = undefined;
    if (ms <= 0) {
      this.onCountDownEnd();
      return;
    }
    this.#cooling = this.addChildAt(new Cooling(ms, maskSkin, showText, look), 0);
    this.#cooling.on('complete', this, this.onCountDownEnd);
    this.#showLabel(!showText);
  }

  /** Ends the cooling at once. */
  onCountDownEnd(): void {
    this.#cooling?.destroy();
    this.#cooling = undefined;
    this.#showLabel(true);
    this.disabled = false;
  }

  protected override drawState(state: number): void {
    super.drawState(state);
    const picture = this.#picture;
    if (!picture) return;
    const count = this.#labelStateNum;
    picture.rows = count;
    picture.frame = Math.min(state, count - 1);
    picture.visible = this.#labelShown && (count === 1 || count === this.stateNum);
  }

  protected override selectionState(selected: boolean): number {
    if (!this.#hasSelectedHalf) return super.selectionState(selected);
    return selected ? DOWN + this.stateNum / 2 : DOWN;
  }

  protected override pointerState(state: number): void {
    if (!this.#hasSelectedHalf) super.pointerState(state);
    else this.shownState = this.selected ? state + this.stateNum / 2 : state;
  }

  get #hasSelectedHalf(): boolean {
    return this.toggle && this.stateNum > 3;
  }

  #write(): void {
    const upright = this.#labelLayout !== 'horizontal';
    this.caption.leading = upright ? this.#labelLeading : 0;
    this.caption.text = upright ? [...this.#words].join('\n') : this.#words;
  }

  #makePicture(): Clip {
    const picture = this.addChildAt(new Clip(), 0);
    picture.mouseEnabled = false;
    this.#picture = picture;
    this.#placePicture();
    this.redraw();
    return picture;
  }

  #placePicture(): void {
    if (!this.#picture) return;
    const [top = 0, right = 0, bottom = 0, left = 0] = this.#labelSkinPadding.split(',').map(Number);
    Object.assign(this.#picture, {
      left: left || undefined,
      right: left ? undefined : right || undefined,
      centerX: left || right ? undefined : 0,
      top: top || undefined,
      bottom: top ? undefined : bottom || undefined,
      centerY: top || bottom ? undefined : 0,
    });
  }

  #showLabel(shown: boolean): void {
    this.#labelShown = shown;
    this.caption.visible = shown;
    this.redraw();
  }
}
