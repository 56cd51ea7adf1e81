import { Seat } from '#ui/players/Seat';
import { contestLook } from './ui/contestLook';

/** A seat that stands on a backdrop. */
export class ContestSeat extends Seat {
  constructor() {
    super();
    Object.assign(this.lblName, contestLook.light);
    Object.assign(this.lblLayer, contestLook.gold);
  }
}
