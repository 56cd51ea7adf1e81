import type { BaseModule } from '#modules/base/BaseModule';

/** How the tour treats one window. */
export interface Treatment {
  /** What its id is opened with. */
  readonly params?: unknown;
  /** Situations of the local world without which it does not show. */
  readonly situations?: readonly string[];
  /** The id does something else than show a window. */
  readonly noWindow?: true;
  /** Its id opens it and does not close it. */
  readonly staysOpen?: true;
  /** Requests that need no repetition when a lost link is back: the window comes up with the reply, or shows none. */
  readonly asksOnce?: readonly string[];
  /** It shows only once in a run. */
  readonly once?: true;
  /** It is meant to stand off the middle, or to reach beyond the stage. */
  readonly placed?: true;
  /** Timers and listeners that are meant to outlast it, as "Class" or "Class.method". */
  readonly goesOn?: readonly string[];
}

interface WithId extends Treatment {
  readonly id: number;
}

/** A window that opens without an id. Its name begins with its feature's folder: "common/shop". */
interface WithoutId extends Treatment {
  readonly name: string;
  open(): void;
}

/** All window ids of a module. One that is made at its first use, not at the start, is made for the tour. */
interface OfModule extends Treatment {
  readonly module: { getInstance(): BaseModule };
}

/** What may outlast any window, and requests of any that need no repetition. */
interface Lasting {
  readonly always: readonly string[];
}

/** Something that the tour cannot find out by itself, and the reason for it. */
export type Exception = (WithId | WithoutId | OfModule | Lasting) & { readonly why: string };
