/*
 * Covers a button with a darkness that clears, a countdown in seconds, or both, depending on the
 * constructor's arguments. The two run on separate timers: the pie compares the steady clock with
 * a fixed end time, while the number takes a whole second off its own remainder at each tick.
 * Whichever finds its time used up first raises "complete", and the owner is expected to destroy
 * the box in answer, which clears both timers.
 */
import type { Graphics } from 'pixi.js';
import { catalogText } from '#core/globals';
import { Box, clock, Label, Picture, timers } from '#engine';

/** How the seconds left are written. */
export interface CoolingLook {
  color?: string;
  fontSize?: number;
  /** Behind the number. */
  unit?: string;
  /** From the button's top; without it the text stands in the middle. */
  textY?: number;
}

const SECOND = 1000;

/** Lies on a button while it cools down. Raises "complete" when the time is over. */
export class Cooling extends Box {
  readonly #ms: number;
  readonly #endTime: number;
  #left: number;
  #unit = '';
  #label?: Label;
  /**
   * Handed over as a mask and not added as a child here, so it is sized in `fit` and destroyed by
   * hand.
   */
  #shape?: Picture;
  #pie?: Graphics;

  constructor(ms: number, maskSkin: string, showText: boolean, look: CoolingLook) {
    super();
    this.#ms = this.#left = ms;
    this.#endTime = clock.steady() + ms;
    this.left = this.right = this.top = this.bottom = 0;
    this.mouseEnabled = false;
    if (maskSkin) this.#darken(maskSkin);
    if (showText) this.#count(look);
  }

  protected override fit(): void {
    super.fit();
    this.#shape?.size(this.width, this.height);
  }

  protected override destroyed(): void {
    timers.clear(this);
    this.#shape?.destroy();
  }

  #darken(maskSkin: string): void {
    const dark = this.addChild(new Box());
    dark.alpha = 0.5;
    this.#shape = new Picture();
    this.#shape.skin = maskSkin;
    dark.mask = this.#shape;
    timers.frameLoop(2, this, this.#drawPie, [dark]);
  }

  #drawPie(dark: Box): void {
    const left = this.#endTime - clock.steady();
    if (left <= 0) {
      // A listener may destroy this box at once, so nothing may be drawn after it.
      this.raise('complete');
      return;
    }
    const { width, height } = this;
    // The pie reaches from here to 270 degrees. At the start that is -90, a full circle; with 1500
    // of 3000 ms left it is 90, which leaves the left half dark.
    const start = (1 - left / this.#ms) * 360 - 90;
    // Without this the old, larger pie would stay beneath the new one and nothing would seem to
    // clear.
    this.#pie?.destroy();
    this.#pie = dark.graphics.pie(width / 2, height / 2, Math.max(width, height) / 2, start, 270, '#000000');
  }

  #count({ color = '#e9e4ce', fontSize = 14, unit = catalogText(2240), textY }: CoolingLook): void {
    this.#unit = unit;
    this.#label = this.addChild(new Label());
    Object.assign(this.#label, {
      color,
      fontSize,
      centerX: 0,
      top: textY,
      centerY: textY === undefined ? 0 : undefined,
    });
    this.#write();
    timers.loop(SECOND, this, this.#passSecond);
  }

  #passSecond(): void {
    this.#left -= SECOND;
    if (this.#left > 0) this.#write();
    else this.raise('complete');
  }

  #write(): void {
    this.#label!.text = `${Math.round(this.#left / SECOND)}${this.#unit}`;
  }
}
