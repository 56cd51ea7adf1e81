/** A file of which nothing has come for so long is lost, in seconds. */
const LONGEST = 15;
const SECOND_MS = 1000;

interface Patience {
  /** In seconds. */
  readonly longest?: number;
  /** The load tells of each part of the file that comes. */
  readonly inParts?: boolean;
}

class Wait {
  /** For so many seconds nothing has come. */
  silent = 0;
  constructor(readonly inParts = false) {}
}

/** In the order in which they have begun. */
const waits = new Set<Wait>();

/**
 * Something has come. Browsers ask for a few files at once and keep the others waiting, so it counts for those too. But
 * they ask in turn: a file from before the one that came is not kept waiting. If its parts would be heard, it hangs.
 */
function hear(source: Wait): void {
  let isInTurn = false;
  for (const wait of waits) {
    isInTurn ||= wait === source;
    if (isInTurn || !wait.inParts) wait.silent = 0;
  }
}

function follow(wait: Wait, giveUp: () => void, longest = LONGEST): () => void {
  waits.add(wait);
  // Counted second by second: a page that slept for a minute has waited for one second.
  const ticker = setInterval(() => ++wait.silent === longest && giveUp(), SECOND_MS);
  return () => {
    waits.delete(wait);
    clearInterval(ticker);
  };
}

/** Calls back when nothing comes from any server for too long, once for each silence. The function that it gives ends that. */
export function whenSilent(giveUp: () => void): () => void {
  return follow(new Wait(), giveUp);
}

/**
 * Gives a load up with the given signal, and when nothing comes for too long. The load says when something of the answer
 * has come. If that is all that it hears until the file is whole, it is not given up for its silence from then on.
 */
export async function unlessSilent<T>(
  signal: AbortSignal,
  load: (signal: AbortSignal, came: () => void) => Promise<T>,
  { longest, inParts }: Patience = {},
): Promise<T> {
  const control = new AbortController();
  const giveUp = () => control.abort();
  const wait = new Wait(inParts);
  const rest = follow(wait, giveUp, longest);
  const came = () => {
    hear(wait);
    if (!inParts) rest();
  };
  signal.addEventListener('abort', giveUp);
  try {
    const loaded = await load(control.signal, came);
    hear(wait);
    return loaded;
  } finally {
    rest();
    signal.removeEventListener('abort', giveUp);
  }
}
