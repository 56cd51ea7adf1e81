import { setTimeout as pause } from 'node:timers/promises';

/** What a request meets in place of a quick and willing server. */
interface Trouble {
  /** In ms; endless for no answer at all. */
  readonly wait: number;
  /** Takes the place of the right answer. */
  readonly reply?: { status: number; text: string };
  /** How many more requests meet it. */
  left: number;
}

const PATH = '/trouble';

/** "never" stands for ever; no number for none. */
const secondsOf = (text = '0') => (text === 'never' ? Number.POSITIVE_INFINITY : Number(text) || 0);

function troubleFrom({ wait, status = '200', reply, times }: Record<string, string | undefined>): Trouble {
  const isReplaced = reply !== undefined || status !== '200';
  return {
    wait: secondsOf(wait) * 1000,
    reply: isReplaced ? { status: Number(status), text: reply ?? '' } : undefined,
    left: Number(times) || Number.POSITIVE_INFINITY,
  };
}

/** Makes single answers of the servers slow, wrong or missing, for whoever wants to see how the client copes. */
export class Troubles {
  /** By a piece of the path that is asked for. The newest order that fits counts. */
  readonly #known = new Map<string, Trouble>();

  /** Takes an order, such as "/trouble?path=h5/startGame&wait=20", and tells what holds now. Nothing for other addresses. */
  order({ pathname, searchParams }: URL): string | undefined {
    if (pathname !== PATH) return undefined;
    const { path, ...fields } = Object.fromEntries(searchParams);
    if (!path) this.#known.clear();
    else {
      this.#known.delete(path);
      this.#known.set(path, troubleFrom(fields));
    }
    return [...this.#known.keys()].join('\n');
  }

  /** Keeps a request waiting as it was ordered. Gives what is to be answered in place of the right answer. */
  async meet(path: string): Promise<Trouble['reply']> {
    const [piece, trouble] = [...this.#known].reverse().find(([piece]) => path.includes(piece)) ?? [];
    if (!trouble) return undefined;
    if (--trouble.left <= 0) this.#known.delete(piece!);
    if (trouble.wait === Number.POSITIVE_INFINITY) await new Promise(() => {});
    if (trouble.wait) await pause(trouble.wait, undefined, { ref: false });
    return trouble.reply;
  }
}
