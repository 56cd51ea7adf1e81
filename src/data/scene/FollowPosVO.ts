/** Where a companion of some kind stands beside an owner who faces some way: a row of the table "followPosition". */
export interface FollowPosVO {
  readonly type: number;
  readonly toward: number;
  readonly offsetX: number;
  readonly offsetY: number;
}
