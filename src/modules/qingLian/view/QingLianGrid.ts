import { limitText, type RafflePrize } from '#ui/raffle/raffleRules';
import { QingLianGridUI } from './ui/QingLianGridUI';

const LABEL_BELOW = [10, 1, 2];
const LABEL_ABOVE = [5, 6, 7];

/** A prize on the wheel. Those at the top and the bottom have room to tell their limit, towards the hub. */
export class QingLianGrid extends QingLianGridUI {
  /** A reply may leave out prizes that stay what they are. */
  showInfo(prize: RafflePrize | undefined): void {
    if (!prize) return;
    this.visible = true;
    const isAbove = LABEL_ABOVE.includes(prize.index);
    this.itemGrid.showItem(prize.reward, { type: 6 });
    this.xlBg.visible = prize.num > 0 && (isAbove || LABEL_BELOW.includes(prize.index));
    this.xlBg.y = isAbove ? -this.xlBg.height : this.height;
    this.txt_xl.text = limitText(prize);
  }
}
