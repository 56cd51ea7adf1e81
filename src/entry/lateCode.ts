import { whenSilent } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { Retry } from '#launch/Retry';
import { LOST } from './alerts';

/** Most of what is waited for comes sooner, also while code is late. */
const PATIENCE_MS = 3000;

const late = new Set<Promise<unknown>>();

/** Code that hangs cannot be given up and holds a connection: what is asked for after it may wait for ever. */
export const isCodeLate = () => late.size > 0;

/** Notes when nothing has come of some code for too long. It may still come. */
export async function followCode<T>(code: Promise<T>): Promise<T> {
  const rest = whenSilent(() => late.add(code));
  try {
    return await code;
  } finally {
    rest();
    late.delete(code);
  }
}

/** Waits for what the start cannot go on without. While code is late, be it this or what holds this up, the player may start anew. */
export async function untilThere<T>(needed: Promise<T>): Promise<T> {
  let isAsked = false;
  // The answer is a new start. Only where there cannot be one does it run.
  const again = new Retry(() => (isAsked = false));
  const check = setInterval(() => {
    if (isAsked || !isCodeLate()) return;
    isAsked = true;
    GameGlobal.showAlert(LOST, again);
  }, PATIENCE_MS);
  try {
    return await needed;
  } finally {
    clearInterval(check);
    GameGlobal.hideAlert(again);
  }
}
