import { numbersOf } from '#core/resources/rows';
import { TimerManager } from '#core/schedule/TimerManager';
import type { OpenFunctionRow } from '#data/progress/openConditions';
import { Picture, timers } from '#engine';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { bringUp } from '#ui/layers/bringUp';
import { LayerManager } from '#ui/layers/LayerManager';
import { FuncOpenTipUI } from './ui/FuncOpenTipUI';

const COUNTDOWN = 'FuncOpenTipTime';
const SECONDS = 3;
const LOOK_MS = 100;
/** An icon that has not come by then may be lost. */
const MOST_BLANK_MS = 5000;
/** The table's places are those on a screen of this height. */
const PLACES_HEIGHT = 1280;
const DEGREES_A_FRAME = 0.5;
const FLIGHT = { ms: 700, scale: 0.2, fromMiddleX: 103, fromMiddleY: 95 };

/** What stands in the lower half keeps its distance from the foot of the screen. */
const onScreen = (y: number) => (y > PLACES_HEIGHT / 2 ? y + LayerManager.top.height - PLACES_HEIGHT : y);

/** Shows a function that has just opened. When it goes, the icon flies to where the function is found. */
export class FuncOpenTip extends FuncOpenTipUI {
  /** For trying places out: each part from 0 on counts in place of the table's. */
  flyTarget = { x: -1, y: -1 };
  #row: OpenFunctionRow | undefined;
  #blankMs = 0;

  constructor() {
    super();
    this.on('enter', this, this.#begin).on('leave', this, this.#end);
  }

  /** While it is shown only the function changes; the countdown goes on. */
  showInfo(row: OpenFunctionRow): void {
    this.#row = row;
    this.icon.skin = `res/icon/funcIcon/${row.id}.png`;
    bringUp(this, LayerManager.singlePanel);
  }

  #begin(): void {
    UIEffectManager.getInstance().startRotation(this.effBox, DEGREES_A_FRAME);
    this.#blankMs = 0;
    this.#countDown();
    timers.loop(LOOK_MS, this, this.#waitForTurn);
  }

  /**
   * Its time does not run out behind the rewards that came with it, nor before its icon has come. Another icon that takes
   * the place of the first is not waited for.
   */
  #waitForTurn(): void {
    if (this.displayed) this.#blankMs = this.icon.loaded ? MOST_BLANK_MS : this.#blankMs + LOOK_MS;
    if (!this.displayed || this.#blankMs < MOST_BLANK_MS) this.#countDown();
  }

  #countDown(): void {
    this.#showSeconds(SECONDS);
    TimerManager.stopCoundDown(COUNTDOWN);
    TimerManager.startCountDown(COUNTDOWN, SECONDS, this, this.#showSeconds, this.removeSelf);
  }

  #showSeconds(seconds: number): void {
    this.txt_time.text = `(${Math.ceil(seconds)}s)`;
  }

  #end(): void {
    UIEffectManager.getInstance().stopRotation(this.effBox);
    TimerManager.stopCoundDown(COUNTDOWN);
    timers.clear(this, this.#waitForTurn);
    const place = numbersOf(this.#row?.effectPos);
    if (place.length !== 2) return;
    const { x, y } = this.flyTarget;
    this.#fly(x > -1 ? x : place[0]!, y > -1 ? y : onScreen(place[1]!));
  }

  #fly(x: number, y: number): void {
    const { top } = LayerManager;
    const icon = top.addChild(Object.assign(new Picture(), { skin: this.icon.skin, mouseEnabled: false }));
    icon.move(top.width / 2 - FLIGHT.fromMiddleX, top.height / 2 - FLIGHT.fromMiddleY);
    UIEffectManager.getInstance().flyTo(icon, { x, y }, FLIGHT.ms, { scale: FLIGHT.scale, end: () => icon.destroy() });
  }
}
