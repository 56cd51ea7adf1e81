import { GameParams } from '#launch/GameParams';

const SECRETS = new Set(['sign', 'token', 'openId', 'mdata', 'prepayId']);

/** Shows developers a step of a payment, without what would let a reader pay or log in as the player. */
export function tracePayment(step: string, record?: unknown): void {
  if (!GameParams.debug) return;
  console.info(
    step,
    JSON.stringify(record, (key, value) => (SECRETS.has(key) ? '***' : value)),
  );
}
