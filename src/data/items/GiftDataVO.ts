import type { ItemVO } from './ItemVO';

/** One of the things that a gift bag may hold. */
export interface GiftDataVO {
  /** The gift bag. */
  readonly packageId: number;
  /** The content. */
  readonly id: number;
  readonly number: number;
  /** The job that gets it, 0 for all. */
  readonly occupation: number;
  readonly sex: number;
  readonly vo: ItemVO | undefined;
}
