import { catalogText, goodNews, log, notice1 } from '#core/globals';
import { escapeMarkup } from '#engine';
import { inAppShell } from '#launch/appShell';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { arePaymentsClosed } from '#platform/pageHooks';
import { readRecord } from '#platform/readRecord';
import type { RechargeMsgVO } from '#proto';
import { FcmModule } from '../fcm/FcmModule';
import { onDouYinPay, onWXMiDaShiPay } from './miniPayments';
import { tracePayment } from './tracePayment';

const NO_PAYMENT_HERE = 3019;

/** Whether the page takes payments. If not, the player is told. */
export function checkPaymentsOpen(): boolean {
  const isClosed = arePaymentsClosed();
  if (isClosed) notice1('充值已关闭');
  return !isClosed;
}

/** Hands an order to whoever takes money where the game runs. Only the game server tells whether it was paid. */
export function payOrder(order: RechargeMsgVO | undefined): void {
  if (!FcmModule.getInstance().onFcmCheck()) {
    log('充值相关', `防沉迷return |${GameParams.fcm}`);
    return;
  }
  if (!checkPaymentsOpen()) return;
  if (order) handOver(order);
  else notice1('充值数据为空');
}

function handOver(order: RechargeMsgVO): void {
  const { userName: account, platform, serverName } = GameParams;
  const record = { ...order, account, serverName: order.serverName || serverName, platform };
  tracePayment('后端返回RechargeMsgVO：', record);
  if (GameParams.isKaifaTest()) (globalThis.callPay ?? payByMockPage)(record);
  else if (inAppShell()) globalThis.callAppMethod?.('pay', JSON.stringify(record));
  else if (GameGlobal.onWXMini) onWXMiDaShiPay(order);
  else if (GameGlobal.onTTMini) onDouYinPay(order);
  else if (globalThis.callPay) globalThis.callPay(record);
  else notice1(catalogText(NO_PAYMENT_HERE));
}

/** The developers' login server counts an order as paid when it is asked to. */
function payByMockPage(record: object): void {
  const form = Object.entries(record).map(([key, value]) => `${key}=${encodeURIComponent(value)}`);
  GameGlobal.httpLoad(`${GameParams.loginUrl}h5/moni/pay.php`, form.join('&'), reply => {
    const { msg, paid } = readRecord(reply) ?? {};
    if (msg) (paid ? goodNews : notice1)(escapeMarkup(`${msg}`));
  });
}
