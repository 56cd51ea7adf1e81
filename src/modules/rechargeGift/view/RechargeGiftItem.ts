import { TimeUtil } from '#core/text/TimeUtil';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { RechargeGiftConfig } from '../RechargeGiftConfig';
import { RechargeGiftItemUI } from './ui/RechargeGiftItemUI';

/** The way to a paid feature, with its red point and the time until it begins anew. */
export class RechargeGiftItem extends RechargeGiftItemUI {
  constructor() {
    super();
    this.lblTime.format = seconds => `${TimeUtil.getTime0(seconds)}后重置`;
  }

  protected override onData(): void {
    const { jump, uid } = this.dataSource;
    this.imgBg.skin = `res/ui/rechargeGift/${uid}.png`;
    this.lblTime.countTo(FuncOpenManager.getInstance().getFuncIconTime(jump) / 1000);
    RedPointUtil.moveRegUI(RechargeGiftConfig.funId_redId[jump] ?? 0, this, true);
  }
}
