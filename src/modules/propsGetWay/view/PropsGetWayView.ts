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
    this.listPath.selectHandler = index => this.#pick(index);
  }

  protected override onData(): void {
    const { listPath } = this;
    listPath.array = this.dataSource;
    listPath.height = undefined;
    listPath.height = Math.min(listPath.height, MOST_HEIGHT);
    listPath.intSelectIndex = -1;
    listPath.scrollTo(0);
  }

  /** The selection goes at once, so that the same way can be picked again. */
  #pick(index: number): void {
    const way = this.listPath.array[index];
    this.listPath.intSelectIndex = -1;
    if (way) runCallback(this.pickHandler, way);
  }
}
