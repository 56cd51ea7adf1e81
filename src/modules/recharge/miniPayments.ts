import { single } from '#core/Singleton';
import { clock } from '#engine';
import { deployment } from '#launch/deployment';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import type { ChannelPayment, ChannelSdk } from '#launch/reporters';
import type { RechargeMsgVO } from '#proto';
import { SingleAlert } from '#ui/messages/SingleAlert';
import { ReportManager } from '../report/ReportManager';
import { RechargeConfig } from './RechargeConfig';
import { tracePayment } from './tracePayment';

/** Who takes the money, by the system of the device. */
const WECHAT_MODES = { android: 'midas', ios: 'customer-service', devtools: 'midas' };

/** What the publisher's channel wants to know on every platform. */
function paymentOf(sdk: ChannelSdk, order: RechargeMsgVO, productPrefix: string): ChannelPayment {
  const { appId, channel, mainChannel, secondChannel } = sdk;
  const { openId, token, account, accountId } = sdk.userInfo ?? {};
  return {
    ...{ appId, channel, mainChannel, secondChannel, openId, token, account, accountId },
    areaId: 1,
    serverId: order.sid,
    roleId: order.userId,
    productId: productPrefix + order.rechargeId,
    productName: order.proName,
    productNum: 1,
    price: Math.round(Number(order.rmb) * 100),
    cpOrderId: order.cpOrderId,
    timestamp: clock.now(),
    memo: [order.ext, order.pid, order.sid, GameParams.userName].join('_'),
    success: result => tracePayment('支付成功：', result),
    fail(failure) {
      tracePayment('支付失败：', failure);
      if (failure.code !== 'cancel') sdk.modal?.message(failure.message ?? '');
    },
    complete: () => tracePayment('支付结束'),
  };
}

export function onWXMiDaShiPay(order: RechargeMsgVO): void {
  const { sdk } = globalThis;
  const prefix = deployment.productPrefixes.wechat;
  ReportManager.event('recharge', {
    product_id: prefix + order.rechargeId,
    product_name: RechargeConfig.getInstance().productName(order.rechargeId),
    pay_amount: Number(order.rmb),
  });
  if (!sdk) return;
  const payment = {
    ...paymentOf(sdk, order, prefix),
    currencyType: 'CNY',
    rate: 10,
    paymentMessageTitle: `我要充值${order.proName}`,
    paymentMessageImage: deployment.pages.paymentPicture,
  };
  sdk.payment?.(payment, WECHAT_MODES);
  tracePayment('支付参数：', payment);
}

class ExpiredLogin extends SingleAlert {}

export function onDouYinPay(order: RechargeMsgVO): void {
  GameGlobal.swan?.checkSession?.({
    success() {
      const { sdk } = globalThis;
      const currencyType = GameParams.onAndroid ? 'CNY' : 'DIAMOND';
      sdk?.payment?.({ ...paymentOf(sdk, order, deployment.productPrefixes.douyin), currencyType, rate: 1 });
    },
    fail: () => single(ExpiredLogin).show('登录过期，请清理缓存后重新登录'),
  });
}
