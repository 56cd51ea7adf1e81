import type { LiveThingVO } from '#data/roles/LiveThingVO';

/** An actor, as far as the cell on which it stands knows it. */
export interface CellGuest {
  readonly liveVO?: LiveThingVO | null;
  /** Its letter of `LiveThingType`, and its key in the scene. */
  readonly mType?: string | null;
  readonly mParam?: string | null;
  /** 0 when it cannot be aimed at. */
  readonly liveType: number;
  readonly tilex: number;
  readonly tiley: number;
}
