import { TweenMin } from '#core/tween/TweenMin';
import { TweenMove } from '#core/tween/TweenMove';
import type { CellLayer } from '#ui/items/CellLayer';
import { amountText, showChange } from './changes';
import { AttrRenderUI } from './ui/AttrRenderUI';

const VALUE_WIDTH = 112;
const ARROW_GAP = 10;
const CLOSE_ARROW_GAP = 3;
const FADE_MS = 800;
const ARROW_MS = 2000;

/** A line with an attribute's name and value, and an arrow when the value has changed. */
export class AttrRender extends AttrRenderUI {
  /** What was last shown, for the caller to compare with. */
  currValue = 0;
  /** The value follows its name closely; the arrow comes up slowly and goes again by itself. */
  showTween = false;

  setLinkData(name: string, value: string | number, current = 0, previous = 0): void {
    this.refreshBaseInfo(name, value, current, previous);
    if (this.showTween) this.#placeClosely();
    else this.#placeInColumns();
  }

  /** Writes the line and leaves everything in its place. */
  refreshBaseInfo(name: string, value: string | number, current = 0, previous = 0): void {
    this.currValue = current;
    this.txtCurrName.text = name;
    this.txtCurrValue.text = amountText(value);
    this.txtNextValue.visible = false;
    showChange(this.imgArrow, current, previous);
  }

  hideArrow(): void {
    this.imgArrow.visible = false;
  }

  /** Lets windows with many lines draw all their texts together. */
  optDrawCall(layer: CellLayer): void {
    for (const text of [this.txtCurrName, this.txtCurrValue, this.txtNextValue]) if (text.visible) layer.draw(text);
  }

  /** Name and value share the line; where it is too short for both, each gives way by its part. */
  #shareLine(): void {
    const { txtCurrName: name, txtCurrValue: value, width } = this;
    const length = name.textWidth + value.textWidth;
    name.width = value.x = name.textWidth * Math.min(1, width / (length || 1));
    value.width = width - value.x;
  }

  /** Values of one list end below each other, as far as the line has room. */
  #placeInColumns(): void {
    const { txtCurrValue, imgArrow } = this;
    this.#shareLine();
    txtCurrValue.width = Math.min(Math.max(VALUE_WIDTH, txtCurrValue.textWidth), txtCurrValue.width);
    imgArrow.x = txtCurrValue.x + txtCurrValue.width + ARROW_GAP;
  }

  #placeClosely(): void {
    const { txtCurrValue, imgArrow } = this;
    this.#shareLine();
    txtCurrValue.align = 'left';
    imgArrow.x = txtCurrValue.x + Math.min(txtCurrValue.textWidth, txtCurrValue.width) + CLOSE_ARROW_GAP;
    if (imgArrow.visible) this.#fadeArrow();
  }

  #fadeArrow(): void {
    TweenMove.kill(this.imgArrow);
    this.imgArrow.alpha = 0;
    TweenMove.to(this.imgArrow, FADE_MS, TweenMove.newTweenVO(undefined, undefined, 1, 1, 1));
    TweenMin.delayCall(ARROW_MS, this.hideArrow, this);
  }
}
