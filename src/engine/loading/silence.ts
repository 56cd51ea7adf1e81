/** A file of which nothing has come for so long is lost, in seconds. */
const LONGEST = 15;
const SECOND_MS = 1000;

/** What to do when nothing comes, and for how many seconds nothing has. */
const waiting = new Map<() => void, number>();
let ticker: ReturnType<typeof setInterval> | undefined;

/** Counted second by second: a page that slept for a minute has waited for one second. */
function tick(): void {
  for (const [giveUp, seconds] of [...waiting]) {
    waiting.set(giveUp, seconds + 1);
    if (seconds + 1 === LONGEST) giveUp();
  }
}

/** Something has come. Browsers ask for a few files at once and keep the others waiting, so it counts for all of them. */
export function heard(): void {
  for (const giveUp of waiting.keys()) waiting.set(giveUp, 0);
}

/** Calls back when nothing comes from any server for too long, once for each silence. The function that it gives ends that. */
export function whenSilent(giveUp: () => void): () => void {
  waiting.set(giveUp, 0);
  ticker ??= setInterval(tick, SECOND_MS);
  return () => {
    waiting.delete(giveUp);
    if (waiting.size) return;
    clearInterval(ticker);
    ticker = undefined;
  };
}

/** Gives a load up with the given signal, and when nothing comes for too long. The load may end that watch itself. */
export async function unlessSilent<T>(
  signal: AbortSignal,
  load: (signal: AbortSignal, rest: () => void) => Promise<T>,
): Promise<T> {
  const control = new AbortController();
  const giveUp = () => control.abort();
  const rest = whenSilent(giveUp);
  signal.addEventListener('abort', giveUp);
  try {
    return await load(control.signal, rest);
  } finally {
    rest();
    signal.removeEventListener('abort', giveUp);
  }
}
