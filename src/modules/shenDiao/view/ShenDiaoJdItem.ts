import { stateOfGoal } from '#ui/rewards/RewardState';
import { CLAIMED, fillOf, UP_TO } from '../milestoneRules';
import { ShenDiaoJdItemUI } from './ui/ShenDiaoJdItemUI';

/** The stretch of the track round one milestone. */
export class ShenDiaoJdItem extends ShenDiaoJdItemUI {
  protected override onData(): void {
    const { vo, before, spins } = this.dataSource;
    const { leadIn, bar } = fillOf(this.dataSource);
    this.itemBox2.show(vo.selItem, stateOfGoal(vo.num <= spins, vo.state === CLAIMED));
    this.txt_num2.text = vo.num;
    Object.assign(this.jd0, { width: leadIn, visible: leadIn > 0 });
    Object.assign(this.jd, { width: bar, visible: bar > 0, x: before === undefined ? UP_TO : 0 });
  }
}
