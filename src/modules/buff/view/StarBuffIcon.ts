import { TimerManager } from '#core/schedule/TimerManager';
import { ItemConfig } from '#data/items/ItemConfig';
import { BuffTipView } from './BuffTipView';
import { StarBuffIconUI } from './ui/StarBuffIconUI';

const COUNT_MS = 200;

/** A buff that an item has brought: the item, and the seconds that are left. */
export class StarBuffIcon extends StarBuffIconUI {
  constructor() {
    super();
    BuffTipView.attachTo(this);
    this.on('enter', this, () => TimerManager.setInterval(this.#count, this, COUNT_MS));
    this.on('leave', this, () => TimerManager.clearInterval(this.#count, this));
  }

  get buffId(): number {
    return this.dataSource?.buffMode.id ?? 0;
  }

  protected override onData(): void {
    const tempId = Number(this.dataSource.buffVO?.exts[0]);
    this.grid.showItem(tempId ? ItemConfig.getInstance().getItemByTemplateId(tempId) : undefined, { type: 2 });
    this.grid.onlyShowIcon = this.grid.gray = true;
    this.#count();
  }

  #count(): void {
    const buff = this.dataSource;
    this.seconds.text = !buff || buff.isForever ? '' : `${Math.ceil(buff.timeLeft / 1000)}S`;
  }
}
