/** A seat that stands on a backdrop. */
export class ContestSeat extends Seat {
  constructor() {
    super();
    Object.assign(this.lblName, contestLook.light);
    Object.assign(this.lblLayer, contestLook.gold);
  }
}
