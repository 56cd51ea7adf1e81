import { ConvertUtil } from '#core/text/ConvertUtil';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { cashPrice } from '#data/bag/cashPrice';
import { MoneyType } from '#data/bag/MoneyType';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { RechargeType } from '#tables/Enumerations';
import { RechargeRenderUI } from './ui/RechargeRenderUI';

const DIAMOND = HtmlUtil.img(MoneyUtil.getMoneyUrl(MoneyType.diamonds), 24, 24, 18);
/** Of the platform's own diamonds, for one yuan. */
const DOUYIN_RATE = 10;

/** Vouchers are listed at what they cost; overseas in cents. */
function priceText(rmb: number, isVoucher: boolean): string {
  if (rmb <= 0) return '免费';
  const { farLand } = GameParams;
  const amount = ConvertUtil.passLastZero(isVoucher ? rmb / (farLand ? 100 : 1) : cashPrice(rmb));
  return farLand ? `$${amount}` : `${amount}元`;
}

/** So many diamonds or vouchers for so much money, and what the first purchase adds. */
export class RechargeRender extends RechargeRenderUI {
  protected override onData(): void {
    const { rechargeType, vo } = this.dataSource;
    const isVoucher = rechargeType === RechargeType.DAIBI;
    this.iconType.skin = `res/ui/recharge/${vo.id}.png`;
    this.txtName.text = vo.name;
    this.txtNum.text = vo.gold;
    this.#showPrice(vo.rmb, isVoucher);
    this.imgFirst.visible = !isVoucher && vo.type > 0;
    this.imgTokenFirst.visible = isVoucher && vo.extGold > 0;
    this.htmlTokenFirst.text = `${DIAMOND}${vo.extGold}`;
  }

  #showPrice(rmb: number, isVoucher: boolean): void {
    this.boxRmb.visible = rmb > 0 && isVoucher && GameGlobal.onTTMini && GameParams.onIOS;
    this.txtRmb.visible = !this.boxRmb.visible;
    this.lblRmb.text = rmb * DOUYIN_RATE;
    this.txtRmb.text = priceText(rmb, isVoucher);
  }
}
