import { showClaim } from '#ui/rewards/claimButtons';
import { conditionOf, stateOf } from '../inviteRules';
import { ShareItemUI } from './ui/ShareItemUI';

/** A reward for so many friends. */
export class ShareItem extends ShareItemUI {
  protected override onData(): void {
    const row = this.dataSource;
    this.item.dataSource = row.rew;
    this.lblName.text = conditionOf(row);
    this.bar.show(row.currPeople, row.peopleCond);
    showClaim(this, stateOf(row));
  }
}
