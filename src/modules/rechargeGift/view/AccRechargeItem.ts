import { AccRechargeItemUI } from './ui/AccRechargeItemUI';

/** A reward for having paid so much, or on so many days. */
export class AccRechargeItem extends AccRechargeItemUI {
  protected override onData(): void {
    const { step, total } = this.dataSource;
    this.showTask({ title: step.name, rewards: step.reward, done: total, needed: step.cond, state: step.state });
  }
}
