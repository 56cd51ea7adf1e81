/*
 * Describes one drop as a flat wire record, pooled under the name in `classType`.
 */
import type { DropVO as Wire } from '#proto';
import { WireRecord } from './WireRecord';

/** Something that lies on the ground for its owners to take. */
export class DropVO extends WireRecord implements Wire {
  static readonly classType = 'com.net.DropVO';

  /**
   * Arguments go by position and many neighbours are numbers, so a field put in between would
   * shift values without a type error.
   */
  constructor(
    public id = '',
    public templateId = 0,
    public ownerIds: string[] = [],
    public x = 0,
    public y = 0,
    public dropId = '',
    public num = 0,
    public remainTime = 0,
    public mapId = 0,
    public ownerType = 0,
    public teamId = 0,
    public userId = '',
    public dropTime = 0,
    public isBind = 0,
    public monsterName = '',
    public dropType = 0,
  ) {
    super();
  }
}
