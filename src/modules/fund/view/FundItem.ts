import { RewardState } from '#ui/rewards/RewardState';
import { FundItemUI } from './ui/FundItemUI';

/** A goal on the fund's ladder: what everybody gets there, and what buyers get. */
export class FundItem extends FundItemUI {
  protected override onData(): void {
    const { vo, label, isReached, isBought, isFirst, isLast } = this.dataSource;
    const paidState = isBought ? vo.rechangeState : RewardState.LOCKED;
    this.lbl.text = label;
    this.item.show(vo.free[0], vo.freeState);
    this.itembox.lock = !isBought;
    this.itembox.rotationEff = paidState === RewardState.CLAIMABLE;
    this.itembox.showGou = paidState === RewardState.CLAIMED;
    this.itembox.dataSource = vo.recharge;

    const middle = this.height / 2;
    this.probg.top = this.probar.top = isFirst ? middle : 0;
    this.probg.bottom = this.probar.bottom = isLast && !isFirst ? middle : 0;
    this.probar.visible = isReached;
    this.imgCircle.skin = isReached ? 'fund/img_circle.png' : 'fund/img_circle2.png';
  }
}
