import { stateOfGoal } from '#ui/rewards/RewardState';
import { XianTuGrid1UI } from './ui/XianTuGrid1UI';

/** A paid reward. With the pass a click asks for it, reached or not: the server decides. */
export class XianTuGrid1 extends XianTuGrid1UI {
  protected override onData(): void {
    const { vo, isReached, hasPass } = this.dataSource.step;
    const isClaimed = vo.rmbState === 1;
    this.cell.show(this.dataSource.item, stateOfGoal(isReached && hasPass, isClaimed), {
      padlock: !hasPass && !isClaimed,
    });
    this.btn_claim.visible = hasPass && !isClaimed;
  }
}
