import { number, recordOf } from './fields';

/** How the killed are knocked flying: so many cells in `duration` ms, on an arc `upHeight` pixels high. */
export class DeathFlyVO extends recordOf({
  distTile: number(),
  duration: number(),
  upDelay: number(),
  upTime: number(),
  downTime: number(),
  upHeight: number(),
}) {}
