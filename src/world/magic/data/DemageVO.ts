import { number, recordOf, text } from './fields';
import type { SplitHurt } from './SplitHurt';

/** One hit of a damage that is split. */
export class DemageVO extends recordOf({
  startType: number(),
  /** In ms from the start of the damage. */
  delay: number(),
  moveDuration: number(),
  moveDistance: number(),
  tweenType: text,
}) {
  /** `moveDistance` of this hit and all before it. */
  addMoveDistance = 0;

  // Of one play.
  playTime = 0;
  hurts: SplitHurt[] = [];

  clone(): DemageVO {
    return Object.assign(new DemageVO(), this, { playTime: 0, hurts: [] });
  }
}
