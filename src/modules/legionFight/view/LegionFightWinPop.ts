/*
 * Pops up a message about restored life and closes itself after a countdown or on a tap.
 */
import { lightGreen } from '#core/text/wording';
import { closeOnTap } from '#ui/layers/closeOnTap';
import { percentOf } from '../warRules';
import { LegionFightWinPopUI } from './ui/LegionFightWinPopUI';

const STAY_SECONDS = 10;

/** Tells that victories have given back some life. */
export class LegionFightWinPop extends LegionFightWinPopUI {
  constructor() {
    super();
    this.txt_time.format = seconds => `${seconds}S后自动关闭`;
    this.txt_time.endHandler = () => this.close();
    closeOnTap(this);
  }

  showInfo(share: number): void {
    this.txt_desc.text = `恢复自身${lightGreen(percentOf(share))}生命`;
    // A further victory while the popup is open changes the text but lets the running countdown go
    // on. The test has to come before popUp, which puts the popup on display.
    if (!this.parent) this.txt_time.countDown(STAY_SECONDS);
    this.popUp();
  }
}
