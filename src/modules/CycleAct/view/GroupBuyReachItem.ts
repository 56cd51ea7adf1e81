import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { RewardState } from '#ui/rewards/RewardState';
import { GroupBuyReachItemUI } from './ui/GroupBuyReachItemUI';

/** What a pack's buyers get when they are so many. */
export class GroupBuyReachItem extends GroupBuyReachItemUI {
  static readonly classType = 'CycleAct.view.groupBuy.GroupBuyReachItem';

  inPool = false;

  protected override onData(): void {
    const { prop, contion, statue } = this.dataSource;
    const isReached = statue === RewardState.CLAIMABLE;
    this.item.showItem(prop, { type: 4, showClickTip: !isReached });
    this.txtPropNum.text = prop?.count ?? '';
    this.lblReachNum.text = contion;
    this.imgReach.visible = isReached;
    this.imgGot.visible = statue === RewardState.CLAIMED;
    this.bgReachNum.visible = !isReached && !this.imgGot.visible;
    UIEffectManager.getInstance().showCircleTo(this.boxItem, isReached, { y: -3 });
  }
}
