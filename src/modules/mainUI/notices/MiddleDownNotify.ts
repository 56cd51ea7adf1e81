/*
 * One label for all warnings: a new message overwrites the text, brings the label to the front and
 * starts its time afresh. When the time is up the label is emptied and hidden.
 */
import { single } from '#core/Singleton';
import { GameData } from '#data/GameData';
import { Label, stage, timers } from '#engine';
import { bringUp } from '#ui/layers/bringUp';
import { LayerManager } from '#ui/layers/LayerManager';

const SHOWN_MS = 5000;

/** A plain warning low on the screen. A newer one takes its place. */
export class MiddleDownNotify extends Label {
  static getInstance(): MiddleDownNotify {
    return single(MiddleDownNotify);
  }

  constructor() {
    super();
    Object.assign(this, { width: 2000, centerX: 0, align: 'center', mouseEnabled: false });
    Object.assign(this, { fontSize: 24, bold: true, color: '#fffeed', stroke: 3, strokeColor: '#c42700' });
  }

  DDMessage(text: string): void {
    bringUp(this, LayerManager.top);
    this.text = text;
    this.visible = true;
    // On a stage 1280 high this gives 340 in the airship mode and 1070 elsewhere.
    this.y = GameData.mapMode?.isKFAirShipMode ? (stage.height >> 1) - 300 : stage.height - 210;
    // The same call replaces the timer of the warning before, which would otherwise hide this one
    // too early.
    timers.once(SHOWN_MS, this, this.#hide);
  }

  #hide(): void {
    this.text = '';
    this.visible = false;
  }
}
