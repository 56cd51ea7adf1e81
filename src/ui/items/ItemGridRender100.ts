import { ItemGridRender84 } from './ItemGridRender84';

/** A list cell with one item, as large as those of the bag. */
export class ItemGridRender100 extends ItemGridRender84 {
  constructor() {
    super();
    this.size(100, 100);
    this.itemGridVO.type = 1;
  }
}
