import { Connection } from '#core/net/Connection';
import { refuseSecond, single } from '#core/Singleton';
import { ConsumablesVO } from '#data/items/ConsumablesVO';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import { Cmd } from '#tables/Cmd';
import { LayerManager } from '#ui/layers/LayerManager';
import { BagComonPanelUI } from './ui/BagComonPanelUI';

type CountCallback = (count: number) => unknown;

/** For what a count is asked; 0 while the dialog is closed. */
const Mode = { closed: 0, split: 1, use: 2, takeOut: 4 };
/** Consumables of this type have more to tell than the tables say. */
const WITH_TIP = 55;

/** Asks the player how many of an item he means. Asking for the same again closes it. */
export class ItemUseCount extends BagComonPanelUI {
  static get instance(): ItemUseCount {
    return single(ItemUseCount);
  }

  currNum = 1;
  maxNum = 1;
  showType = Mode.closed;
  /** Runs with the count at each change, until the dialog closes. */
  onNumChange: CountCallback | null = null;
  callBack: CountCallback | null = null;

  constructor() {
    super();
    refuseSecond(ItemUseCount, 'ItemUseCount 为单例');
    this.btnDel.on('click', this, this.#change, [-1]);
    this.btnAdd.on('click', this, this.#change, [1]);
    this.on('leave', this, this.#reset);
  }

  showSplit(item: ItemVO, callBack: CountCallback): void {
    this.#ask(Mode.split, item, callBack, { caption: '拆分数量', title: 'bag/title_chaifen.png' });
  }

  /** No more than the item's `needNum`, when it has one. The title is a text or a picture. */
  showUse(item: ItemVO, callBack: CountCallback, title = '', start = 1): void {
    const most = item.needNum > 0 ? Math.min(item.num, item.needNum) : item.num;
    this.#ask(Mode.use, item, callBack, { title, start, most });
  }

  showTakeout(item: ItemVO, callBack: CountCallback): void {
    this.#ask(Mode.takeOut, item, callBack, { caption: '取出数量', title: 'bag/title_quchu.png', start: item.num });
  }

  protected override answered(name: string): void {
    const { callBack, currNum } = this;
    super.answered(name);
    if (name === 'sure') callBack?.(currNum);
  }

  #ask(
    mode: number,
    item: ItemVO,
    callBack: CountCallback,
    { caption = '', title = '', start = 1, most = item.num },
  ): void {
    if (mode === this.showType) {
      this.close();
      return;
    }
    Object.assign(this, { showType: mode, callBack, currNum: start, maxNum: most });
    const isPicture = title.includes('.png');
    this.imgTitle.skin = isPicture ? title : '';
    this.lblTitle.text = isPicture ? '' : title;
    this.lblCountDes.text = caption;
    this.#showItem(item);
    this.#showCount();
    LayerManager.prompt.addChild(this);
  }

  #showItem(item: ItemVO): void {
    this.nameTxt.text = item.name;
    this.ItemGrid.dataSource = ItemConfig.getInstance().getItemGridVO(item);
    if (item instanceof ConsumablesVO && item.type === WITH_TIP) {
      Connection.getInstance().askFor({ id: item.tempId }, Cmd.PropsTips_S);
    }
  }

  #showCount(): void {
    this.txtNum.text = `${this.currNum}/${this.maxNum}`;
  }

  #change(step: number): void {
    this.currNum = Math.max(1, Math.min(this.currNum + step, this.maxNum));
    this.#showCount();
    this.onNumChange?.(this.currNum);
  }

  #reset(): void {
    this.showType = Mode.closed;
    this.onNumChange = this.callBack = null;
  }
}
