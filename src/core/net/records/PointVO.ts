import type { PointVO as Wire } from '#proto';
import { WireRecord } from './WireRecord';

/** A tile of the map, with the direction in which somebody faces there. */
export class PointVO extends WireRecord implements Wire {
  static readonly classType = 'com.net.PointVO';

  constructor(
    public x = 0,
    public y = 0,
    public direction = 0,
  ) {
    super();
  }
}
