import { limitText, type RafflePrize, type RaffleState, showsGuarantee } from '#ui/raffle/raffleRules';
import { LotteryGridUI } from './ui/LotteryGridUI';

const LEFT_COLUMN = [10, 1, 2];
const RIGHT_COLUMN = [5, 6, 7];
const GUARANTEED = 1;

/** A prize on the board. Those at its sides have room to tell their limit. */
export class LotteryGrid extends LotteryGridUI {
  showInfo(prize: RafflePrize | undefined, state: RaffleState): void {
    this.visible = !!prize;
    if (!prize) return;
    this.itemGrid.showItem(prize.reward, { type: 6 });
    this.xlBg1.visible = prize.num > 0 && LEFT_COLUMN.includes(prize.index);
    this.xlBg2.visible = prize.num > 0 && RIGHT_COLUMN.includes(prize.index);
    this.txt_xl1.text = this.txt_xl2.text = limitText(prize);
    this.jd.visible = prize.index === GUARANTEED && showsGuarantee(state);
    this.jd.show(state.currentAssure, state.assure);
    this.xlBg1.y = this.jd.visible ? 14 : 26;
  }
}
