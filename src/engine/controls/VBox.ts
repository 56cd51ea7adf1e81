import { type Axis, DOWN } from '../display/axis';
import { LineBox } from './LineBox';

const SHARES = { '': undefined, left: 0, center: 0.5, right: 1 };

/** A column. Raises "resize" when its size changes. */
export class VBox extends LineBox {
  #align: keyof typeof SHARES = '';

  /** Where the children stand between left and right; "" leaves their x alone. */
  get align(): keyof typeof SHARES {
    return this.#align;
  }
  set align(value: keyof typeof SHARES) {
    this.#align = value;
    this.resized();
  }

  protected override get axis(): Axis {
    return DOWN;
  }
  protected override get sideShare(): number | undefined {
    return SHARES[this.#align];
  }
}
