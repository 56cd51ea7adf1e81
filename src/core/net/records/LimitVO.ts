import type { LimitVO as Wire } from '#proto';
import { WireRecord } from './WireRecord';

/** An amount and the most it can be, as decimal texts. */
export class LimitVO extends WireRecord implements Wire {
  static readonly classType = 'com.net.LimitVO';

  constructor(
    public value = '',
    public valueLimit = '',
  ) {
    super();
  }
}
