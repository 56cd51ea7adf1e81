import type { Hurt } from './Hurt';

/** What one hit of a split damage does to one target. */
export interface SplitHurt {
  readonly targetId: string;
  readonly attHurtVO: Hurt;
  /** This hit's share of the change. */
  readonly change: number;
  /** The life that is left after it. */
  readonly blood: number;
  readonly showTxt: boolean;
}
