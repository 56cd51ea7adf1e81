import { ACROSS, type Axis } from '../display/axis';
import { LineBox } from './LineBox';

const SHARES = { '': undefined, top: 0, middle: 0.5, bottom: 1 };

/** A row. Raises "resize" when its size changes. */
export class HBox extends LineBox {
  #align: keyof typeof SHARES = '';

  /** Where the children stand between top and bottom; "" leaves their y alone. */
  get align(): keyof typeof SHARES {
    return this.#align;
  }
  set align(value: keyof typeof SHARES) {
    this.#align = value;
    this.resized();
  }

  protected override get axis(): Axis {
    return ACROSS;
  }
  protected override get sideShare(): number | undefined {
    return SHARES[this.#align];
  }
}
