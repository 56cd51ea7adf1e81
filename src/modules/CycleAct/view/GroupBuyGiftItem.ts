import { ObjectPool } from '#core/objects/ObjectPool';
import { Tween, timers } from '#engine';
import type { GroupBuyReachVO } from '#proto';
import { PackType, priceOfPack } from '#ui/rewards/DailyPackRow';
import { GroupBuyReachItem } from './GroupBuyReachItem';
import { GroupBuyGiftItemUI } from './ui/GroupBuyGiftItemUI';

const RISE = 30;
const RISE_MS = 800;
const SHOW_MS = 1800;

/** A pack, and what so many buyers add to it. */
export class GroupBuyGiftItem extends GroupBuyGiftItemUI {
  readonly #labelY = this.lblAddOne.y;
  /** The buyers that it shows. */
  #precount = 0;

  constructor() {
    super();
    this.on('leave', this, this.#hideLabel);
  }

  /** The pack has more buyers than it shows: their number rises from the count. */
  showNewBuyers(): void {
    const text = `+${this.dataSource.total - this.#precount}`;
    this.onData();
    Object.assign(this.lblAddOne, { text, y: this.#labelY, visible: true });
    Tween.to(this.lblAddOne, { y: this.#labelY - RISE }, RISE_MS);
    timers.once(SHOW_MS, this, this.#hideLabel);
  }

  protected override onData(): void {
    const { name, total, count, props, price, reach } = this.dataSource;
    this.#hideLabel();
    this.#precount = total;
    this.lblName.text = name;
    this.lblNum.text = `团购人数\n${total}`;
    this.lblBuyCount.text = `可购买次数：${count}`;
    this.itembox.dataSource = props;
    this.btnBuy.showPrice(priceOfPack({ type: PackType.CASH, rmb: price }));
    this.btnBuy.disabled = count <= 0;
    this.#showSteps([...reach].sort((a, b) => a.contion - b.contion));
  }

  #showSteps(steps: readonly GroupBuyReachVO[]): void {
    const cells = [...this.hbox.children] as GroupBuyReachItem[];
    for (const cell of cells.slice(steps.length)) {
      cell.removeSelf();
      ObjectPool.disposeObject(cell);
    }
    for (const [index, step] of steps.entries()) {
      (cells[index] ?? this.hbox.addChild(ObjectPool.getObject(GroupBuyReachItem))).dataSource = step;
    }
    const last = steps.at(-1);
    this.proBar.width = last ? this.hbox.width : this.panel.width;
    this.proBar.show(last ? this.dataSource.total : 0, last?.contion || 1, '');
  }

  #hideLabel(): void {
    timers.clear(this, this.#hideLabel);
    Tween.clear(this.lblAddOne);
    this.lblAddOne.visible = false;
  }
}
