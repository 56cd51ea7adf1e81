import type { PropsVO, ShendiaoNumVO } from '#proto';
import { ShenDiaoChooseItem } from './ShenDiaoChooseItem';
import { ShenDiaoChoosePanelUI } from './ui/ShenDiaoChoosePanelUI';

/** Lets the player choose the reward of the rare milestone. */
export class ShenDiaoChoosePanel extends ShenDiaoChoosePanelUI {
  #candidates: readonly PropsVO[] = [];
  #num = 0;
  #marked = 0;

  constructor(confirm: (num: number, index: number) => void) {
    super();
    this._list.cell = ShenDiaoChooseItem;
    this._list.onButton(
      cell => cell.btn_mark,
      (_, index) => this.#mark(index),
    );
    this.btn_yes.clickHandler = () => confirm(this.#num, this.#marked);
  }

  showInfo({ num, item, selItem }: ShendiaoNumVO): void {
    this.#candidates = item;
    this.#num = num;
    const chosen = item.findIndex(
      ({ templateId, count }) => templateId === selItem?.templateId && count === selItem.count,
    );
    this.#mark(Math.max(chosen, 0));
  }

  #mark(index: number): void {
    this.#marked = index;
    this._list.array = this.#candidates.map((stack, place) => ({ stack, isMarked: place === index }));
  }
}
