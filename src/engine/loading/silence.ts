/** A file of which nothing has come for so long is lost, in seconds. */
const LONGEST = 15;
const SECOND_MS = 1000;

interface Wait {
  /** For so many seconds nothing has come. */
  silent: number;
}

const waits = new Set<Wait>();

/** Something has come. Browsers ask for a few files at once and keep the others waiting, so it counts for all of them. */
export function heard(): void {
  for (const wait of waits) wait.silent = 0;
}

/** Calls back when nothing comes from any server for too long, once for each silence. The function that it gives ends that. */
export function whenSilent(giveUp: () => void, longest = LONGEST): () => void {
  const wait: Wait = { silent: 0 };
  waits.add(wait);
  // Counted second by second: a page that slept for a minute has waited for one second.
  const ticker = setInterval(() => ++wait.silent === longest && giveUp(), SECOND_MS);
  return () => {
    waits.delete(wait);
    clearInterval(ticker);
  };
}

/**
 * Gives a load up with the given signal, and when nothing comes for too long. A load that hears no more until the file
 * is whole says when the answer has begun: from then on it is not given up for its silence.
 */
export async function unlessSilent<T>(
  signal: AbortSignal,
  load: (signal: AbortSignal, begun: () => void) => Promise<T>,
  longest?: number,
): Promise<T> {
  const control = new AbortController();
  const giveUp = () => control.abort();
  const rest = whenSilent(giveUp, longest);
  const begun = () => {
    heard();
    rest();
  };
  signal.addEventListener('abort', giveUp);
  try {
    const loaded = await load(control.signal, begun);
    heard();
    return loaded;
  } finally {
    rest();
    signal.removeEventListener('abort', giveUp);
  }
}
