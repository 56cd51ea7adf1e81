import type { MsgBuf as Wire } from '#proto';
import { WireRecord } from './WireRecord';

/** The envelope in which every command travels. */
export class MsgBuf extends WireRecord implements Wire {
  static readonly classType = 'com.net.MsgBuf';

  constructor(
    public cmd = 0,
    public data = new Uint8Array(0),
    public userId = '',
    public v = '',
  ) {
    super();
  }
}
