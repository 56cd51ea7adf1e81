import { whenSilent } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { Retry } from '#launch/Retry';
import { LOST } from './alerts';

/** Most answers come sooner, also while code is late. */
const ANSWER_MS = 3000;

const late = new Set<Promise<unknown>>();

/** Code that hangs cannot be given up and holds a connection: what is asked for after it may wait for ever. */
export const isCodeLate = () => late.size > 0;

/** Notes when nothing has come of some code for too long. It may still come. */
export async function followCode<T>(code: Promise<T>, onLate = () => {}): Promise<T> {
  const rest = whenSilent(() => {
    late.add(code);
    onLate();
  });
  try {
    return await code;
  } finally {
    rest();
    late.delete(code);
  }
}

/** Waits for an answer. When late code may be what holds it up, the player may start anew. */
export async function needAnswer<T>(answer: Promise<T>): Promise<T> {
  const again = new Retry(() => {});
  const check = setInterval(() => {
    if (!isCodeLate()) return;
    clearInterval(check);
    GameGlobal.showAlert(LOST, again);
  }, ANSWER_MS);
  try {
    return await answer;
  } finally {
    clearInterval(check);
    GameGlobal.hideAlert(again);
  }
}

/** Waits for code without which the start cannot go on. While it is late, the player may start anew. */
export async function needCode<T>(code: Promise<T>): Promise<T> {
  // The answer is a new start. Only where there cannot be one does it run, and ask again.
  const again: Retry = new Retry(() => ask());
  const ask = () => void GameGlobal.showAlert(LOST, again);
  try {
    return await followCode(code, ask);
  } finally {
    GameGlobal.hideAlert(again);
  }
}
