import type { ItemGetWayVO } from '#data/items/ItemGetWayVO';
import { type Callback, runCallback } from '#engine';
import { PropsGetWayRender } from './PropsGetWayRender';
import { PropsGetWayUI } from './ui/PropsGetWayUI';

const MOST_HEIGHT = 312;

/** Lists the ways to obtain an item, and tells which one the player picks. */
export class PropsGetWayView extends PropsGetWayUI {
  pickHandler: Callback<[way: ItemGetWayVO]> = null;

  constructor() {
    super();
    this.listPath.cell = PropsGetWayRender;
    this.listPath.pickHandler = way => runCallback(this.pickHandler, way);
  }

  protected override onData(): void {
    const { listPath } = this;
    listPath.array = this.dataSource;
    listPath.height = undefined;
    listPath.height = Math.min(listPath.height, MOST_HEIGHT);
    listPath.scrollTo(0);
  }
}
