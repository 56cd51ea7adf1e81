/*
 * Carries one buff as a pooled wire record, with a default for every constructor argument that is
 * left out.
 */
import type { BattleBuffVO as Wire } from '#proto';
import { WireRecord } from './WireRecord';

/** A buff that works on somebody. */
export class BattleBuffVO extends WireRecord implements Wire {
  static readonly classType = 'com.net.BattleBuffVO';

  constructor(
    public id = 0,
    public expireTime = '',
    public num = 0,
    public exts: string[] = [],
  ) {
    super();
  }
}
