import { HtmlUtil } from '#core/text/HtmlUtil';
import { TimeUtil } from '#core/text/TimeUtil';
import type { JsczPackShopVO } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { PackShowcase } from '../../offer/view/PackShowcase';
import type { JsczGiftModule } from '../JsczGiftModule';
import { isSoldOut, secondsToReset } from '../jsczRules';

/** The day's packs, what is left of their quotas, and the time until these begin anew. */
export class JsczGiftPanel extends PackShowcase<JsczPackShopVO> {
  readonly isSoldOut = isSoldOut;

  constructor(module: JsczGiftModule) {
    super('res/ui/jsczGift', module);
    this.btn_buy.skin = 'jsczGift/btn_an2.png';
    this.ylq.skin = 'jsczGift/img_ylq.png';
    this.txt_time.format = seconds => `${TimeUtil.getTime0(seconds)}后重置购买次数`;
    this.txt_time.endHandler = () => module.ask();
  }

  override isRecommended({ num, quota }: JsczPackShopVO): boolean {
    return num < quota;
  }

  protected showTerms({ num, quota }: JsczPackShopVO): void {
    const left = Math.max(0, quota - num);
    const color = left ? ClientConst.LIGHT_GREEN : ClientConst.RED;
    if (quota > 0) this.txt_count.text = `限购:${HtmlUtil.fontColor(`${left}/${quota}`, color)}`;
    this.txt_time.countDown(secondsToReset(TimeUtil.getServerDate()));
  }
}
