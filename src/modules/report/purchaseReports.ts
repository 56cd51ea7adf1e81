import { GameData } from '#data/GameData';
import { inAppShell } from '#launch/appShell';
import { deployment } from '#launch/deployment';
import { GameParams } from '#launch/GameParams';
import type { RechargeSuccess_C } from '#proto';
import { RechargeType } from '#tables/Enumerations';
import { channelRole, newReportObj, newShellReportObj, ShellReport, tellShell } from './reportRecords';

/** A confirmed purchase, with the name of its product. */
export interface Purchase extends RechargeSuccess_C {
  readonly productname: string;
}

const CURRENCY = 'CNY';
const WECHAT_PAY = 'weixinpay';

function reportPayment({ orderId, typeId, money, productname }: Purchase, prefix: string, payType: string): void {
  const { level: roleLevel, vipLevel } = GameData.roleVO;
  const order = { orderId, productId: prefix + typeId, payAmount: money, payType, payChannel: globalThis.sdk?.channel };
  globalThis.sdk?.reportPay?.({ ...channelRole(), roleLevel, vipLevel, ...order, currencyType: CURRENCY });
  globalThis.playerAnalytics?.payEvent?.(Math.round(money * 100), CURRENCY, orderId, productname, payType);
}

/** Only vouchers are paid with money there. */
export function reportDouyinPurchase(purchase: Purchase): void {
  if (purchase.type === RechargeType.DAIBI) {
    reportPayment(purchase, deployment.productPrefixes.douyin, GameParams.onAndroid ? '抖音Android' : '抖音iOS');
  } else {
    globalThis.playerAnalytics?.track?.('$purchase', { type: purchase.productname, cost: purchase.money });
  }
}

/** Returns the properties of the analytics event that goes with it. */
export function reportWechatPurchase(purchase: Purchase): object {
  const { orderId, typeId, money, productname } = purchase;
  const prefix = deployment.productPrefixes.wechat;
  reportPayment(purchase, prefix, WECHAT_PAY);
  globalThis.attribution?.payment?.(orderId, money, CURRENCY, WECHAT_PAY, {});
  return {
    paymentamount: money,
    productid: prefix + typeId,
    productname,
    paymentmode: 2,
    servername: `${GameData.roleVO.serverId}`,
  };
}

/** To the page, or to the app shell, which takes equal amounts for a first purchase. */
export function reportHostPurchase({
  orderId,
  type,
  typeId,
  money,
  totalRmb,
  productname,
  source,
  isFirst,
}: Purchase): void {
  const order = { orderId, rechargeType: type, typeId, rmb: money, totalRmb, productname, source };
  if (!inAppShell()) {
    globalThis.wqPayReport?.({ ...newReportObj(), ...order });
  } else if (type === RechargeType.DAIBI) {
    const later = totalRmb === money ? money + 1 : totalRmb;
    tellShell({ ...newShellReportObj(ShellReport.purchase), ...order, totalRmb: isFirst === 1 ? money : later });
  }
}
