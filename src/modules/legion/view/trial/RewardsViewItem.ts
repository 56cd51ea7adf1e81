import { RewardsViewItemUI } from './ui/RewardsViewItemUI';

/** What one boss gives. */
export class RewardsViewItem extends RewardsViewItemUI {
  protected override onData(): void {
    const { name, passReward, cReward } = this.dataSource;
    this.lblName.text = name;
    this.itembox.dataSource = passReward;
    this.item.showItem(cReward, { type: 6 });
  }
}
