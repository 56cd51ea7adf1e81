/*
 * Shows a text on a dark strip and moves it through one life: start begins a rise by frames, its
 * end starts a rest, and the fade after that ends in dispose. Dispose resets the item before
 * telling the owner, who then gets it off the stage and ready for another text.
 */
import { Box, Picture, Tween, timers } from '#engine';
import { MHTMLDivElement } from '#ui/text/MHTMLDivElement';
import { look } from '../controls/look';

const LEAST_WIDTH = 400;
/** A longer text wraps. */
const MOST_TEXT_WIDTH = 690;
const SIDE = 10;
const TEXT_Y = 3;
const BELOW_TEXT = 5;
const RISE_FRAMES = 30;
const REST_MS = 2000;
const FADE_MS = 500;

/** One notice: it rises to its place, rests and fades away, also while the link is lost and the game rests. */
export class FloatNoticeItem extends Box {
  /**
   * Added before the text, so that it lies below it.
   */
  readonly #ground = this.addChild(new Picture());
  readonly #text = this.addChild(new MHTMLDivElement());
  readonly #onComplete: (item: FloatNoticeItem) => void;
  /**
   * Set at the end of the first rise. An item sent higher while it rests or fades moves up without
   * starting a second rest.
   */
  #fades = false;
  #step = 0;
  #targetY = 0;

  constructor(onComplete: (item: FloatNoticeItem) => void) {
    super();
    this.#onComplete = onComplete;
    this.mouseEnabled = false;
    Object.assign(this.#ground, look.darkPlate);
    Object.assign(this.#text, { color: '#e74444', leading: 0, align: 'center', y: TEXT_Y });
  }

  set htmlText(markup: string) {
    // A former text may have left a fixed width, so it is cleared to measure the new one on a
    // single line.
    Object.assign(this.#text, { text: markup, width: undefined, wordWrap: false });
    if (this.#text.textWidth > MOST_TEXT_WIDTH) Object.assign(this.#text, { width: MOST_TEXT_WIDTH, wordWrap: true });
    const { width: textWidth, textHeight } = this.#text;
    // A text 690 wide gives a strip of 710, and one of 23 gets the least width, 400.
    const width = textWidth > LEAST_WIDTH ? textWidth + 2 * SIDE : LEAST_WIDTH;
    this.#text.x = Math.floor((width - textWidth) / 2);
    this.size(width, TEXT_Y + textHeight + BELOW_TEXT);
    this.#ground.size(width, this.height);
  }

  /** Rises to a place. It never sinks. */
  start(targetY: number): void {
    this.#targetY = targetY;
    // Negative for a rise: from 980 to 869 it is -3.7 a frame.
    this.#step = (targetY - this.y) / RISE_FRAMES;
    timers.frameLoop(1, this, this.#rise);
  }

  /** Ends at once, without fading. */
  dispose(): void {
    this.reset();
    this.#onComplete(this);
  }

  /** Ready for the next text. */
  reset(): void {
    // Ends the rise and a pending rest alike, so that neither acts on the item's next text.
    timers.clear(this);
    Tween.clear(this);
    this.#fades = false;
    this.alpha = 1;
    this.#text.text = '';
    this.removeSelf();
  }

  #rise(): void {
    if (this.y > this.#targetY) this.y += this.#step;
    if (this.y > this.#targetY) return;
    timers.clear(this, this.#rise);
    if (this.#fades) return;
    this.#fades = true;
    timers.once(REST_MS, this, this.#fade);
  }

  #fade(): void {
    Tween.to(this, { alpha: 0 }, FADE_MS, { complete: () => this.dispose() });
  }
}
