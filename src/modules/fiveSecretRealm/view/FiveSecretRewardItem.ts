import { showClaim } from '#ui/rewards/claimButtons';
import { FiveSecretRewardItemUI } from './ui/FiveSecretRewardItemUI';

/** The reward for clearing one floor. */
export class FiveSecretRewardItem extends FiveSecretRewardItemUI {
  protected override onData(): void {
    const { floor, state } = this.dataSource;
    this.lblName.text = `通关${floor.nume}${floor.nume2}`;
    this.itemGrid.dataSource = floor.checkpoint2;
    showClaim(this, state);
  }
}
