import type { LaunchVars } from '#launch/LaunchVars';
import type { Feature, Situation } from './Feature';

/** The situations that the features offer, and who has chosen which. */
export class Situations {
  readonly known: ReadonlyMap<string, Situation>;
  /** They come about at every login. */
  readonly always: Situation[] = [];
  /** By account. */
  readonly #chosen = new Map<string, Situation[]>();

  constructor(features: readonly Feature[]) {
    this.known = new Map(features.flatMap(({ situations = {} }) => Object.entries(situations)));
  }

  /** They come about, in this order, at the account's next login. An unknown name is a `RangeError`. */
  choose(account: string, names: readonly string[]): void {
    this.#chosen.set(
      account,
      names.map(name => this.#named(name)),
    );
  }

  /** The launch values that an account's choice asks for. */
  launchOf(account: string): LaunchVars {
    return Object.assign({}, ...(this.#chosen.get(account) ?? []).map(({ launch }) => launch));
  }

  /** What an account has chosen. It counts for one login. */
  take(account: string): Situation[] {
    const chosen = this.#chosen.get(account) ?? [];
    this.#chosen.delete(account);
    return [...this.always, ...chosen];
  }

  #named(name: string): Situation {
    const situation = this.known.get(name);
    if (situation) return situation;
    throw new RangeError(`There is no situation "${name}". These are known: ${[...this.known.keys()].join(', ')}`);
  }
}
