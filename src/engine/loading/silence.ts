/** A file of which nothing has come for so long is lost, in seconds. */
const LONGEST = 15;
/** Slow links pause. A file is still coming when the last of its parts came within so many seconds. */
const PAUSE = 3;
const SECOND_MS = 1000;

interface Patience {
  /** In seconds. */
  readonly longest?: number;
  /** The load tells of each part of the file that comes. */
  readonly inParts?: boolean;
}

class Wait {
  /** For so many seconds nothing has come, and no other file was coming. */
  silent = 0;
  /** In seconds, since something of it has come. */
  sincePart = Infinity;
  constructor(readonly inParts = false) {}
}

const waits = new Set<Wait>();

/** Something has come. Where the parts of a file are not heard, that is the only sign that the link is alive. */
function hear(source: Wait): void {
  source.sincePart = 0;
  for (const wait of waits) if (wait === source || !wait.inParts) wait.silent = 0;
}

/**
 * On a slow link a file may get nothing for minutes while others have their turn, in whatever order the server chooses.
 * So no second counts in which another file is coming. One that is whole is no excuse: else a file that hangs would do so
 * for as long as small ones come one after another.
 */
function follow(wait: Wait, giveUp: () => void, longest = LONGEST): () => void {
  waits.add(wait);
  // Counted second by second: a page that slept for a minute has waited for one second.
  const ticker = setInterval(() => {
    wait.sincePart++;
    const isBusy = [...waits].some(({ sincePart }) => sincePart < PAUSE);
    if (!isBusy && ++wait.silent === longest) giveUp();
  }, SECOND_MS);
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
