import type { Callback } from '#engine';
import type { Part, PropsVO, QxhRankingVO, TurnbaseResultVO } from '#proto';
import type { Fighter } from './fighters';

export const ShowType = { win: 1, loss: 2 } as const;

/** The `type` of a result that was got without a fight. */
export const SWEEP = 1;

/** How a fight has ended: what `OPEN_VICTORY` carries. */
export interface FightResultVO {
  readonly showType: number;
  /** That of the mode, which takes only its own results. 0 when the server has named none. */
  readonly functionId: number;
  readonly reward?: readonly PropsVO[];
  /** With the mode's own records of both sides, still encoded. */
  readonly result?: TurnbaseResultVO;
  /** The sides of the last battle. */
  readonly attackersData?: readonly Fighter[];
  readonly targetData?: readonly Fighter[];
  /** The fight closes with the result's window. */
  closeFightTogether?: boolean;

  readonly type?: number;
  /** The opponent of a sweep. */
  readonly targetRank?: Part<QxhRankingVO>;
  /** Markup in place of the usual words. */
  readonly resultDes?: string;
  /** The ways to grow stronger that a loss offers in place of all: their ids, joined by ",". */
  readonly failLink?: string;
  /** Runs when the window has closed. */
  readonly exitCopyBack?: Callback;
}
