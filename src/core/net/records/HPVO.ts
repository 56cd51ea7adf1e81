/*
 * Pairs two optional amounts in one record; either may be undefined, so readers must check first.
 */
import type { HPVO as Wire } from '#proto';
import type { LimitVO } from './LimitVO';
import { WireRecord } from './WireRecord';

/** Life points and anger. */
export class HPVO extends WireRecord implements Wire {
  static readonly classType = 'com.net.HPVO';

  constructor(
    public hp?: LimitVO,
    public angle?: LimitVO,
  ) {
    super();
  }
}
