import { TimeUtil } from '#core/text/TimeUtil';
import type { TimeLimitShopVO } from '#proto';
import { PackShowcase } from '../../offer/view/PackShowcase';
import type { LimitGiftModule } from '../LimitGiftModule';

/** The packs on offer. Each can be bought once, until its time is over. */
export class LimitGiftPanel extends PackShowcase<TimeLimitShopVO> {
  constructor(module: LimitGiftModule) {
    super('res/ui/limitGift', module);
    this.btn_buy.skin = 'limitGift/btn_buy.png';
    this.txt_time.format = seconds => `${TimeUtil.getTime0(seconds)}后消失`;
    this.txt_time.endText = '';
  }

  isSoldOut({ canBuy }: TimeLimitShopVO): boolean {
    return !canBuy;
  }

  override endOf({ time }: TimeLimitShopVO): number {
    return time;
  }

  protected showTerms({ time }: TimeLimitShopVO): void {
    this.txt_time.countTo(time);
  }
}
