import { GameParams } from '#launch/GameParams';

declare global {
  /** The page has an order paid. The game server tells when it has been. */
  var callPay: ((order: object) => void) | undefined;
  /** The platforms on which the page takes no payments, or "all". */
  var closeRecharge: string | readonly string[] | undefined;
  /** The page hears that a payment has arrived. */
  var closeChargePAVREL: (() => void) | undefined;
  /** The page asks for the player's real name. */
  var realName: (() => void) | undefined;
  /** The page is offered a legal document, and answers whether it has shown it. */
  var notice: ((documentCode: string, account: string, serverId: number) => unknown) | undefined;
  /** Pages and shells may call it when a share has ended. */
  var shareComplete: (() => void) | undefined;
}

export function arePaymentsClosed(): boolean {
  const closed = globalThis.closeRecharge;
  return [GameParams.platform, 'all'].some(code => code && closed?.includes(code));
}

export function tellPagePaid(): void {
  try {
    globalThis.closeChargePAVREL?.();
  } catch {
    // The purchase is complete, whatever the page makes of it.
  }
}
