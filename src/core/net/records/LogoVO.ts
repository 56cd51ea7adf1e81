/*
 * Keeps a player's appearance as ids in a pooled record that can be built without arguments.
 */
import type { LogoVO as Wire } from '#proto';
import { WireRecord } from './WireRecord';

/** What a player looks like. */
export class LogoVO extends WireRecord implements Wire {
  static readonly classType = 'com.net.LogoVO';

  constructor(
    public userId = '',
    public clothesId = 0,
    public horseId = 0,
  ) {
    super();
  }
}
