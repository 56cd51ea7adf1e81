import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { canClaim, isUsedUp } from '../firstRechargeRules';
import { FirstRechargeTabUI } from './ui/FirstRechargeTabUI';

/** The tab of a tier. */
export class FirstRechargeTab extends FirstRechargeTabUI {
  protected override onData(): void {
    const tier = this.dataSource;
    this.item.showCount = false;
    this.item.showItem(`${tier.row.propId}`, { type: 2, showTip: false, ticked: isUsedUp(tier) });
    this.txt_name.text = tier.row.name;
    RedPointUtil.showRedOn(this, canClaim(tier));
  }
}
