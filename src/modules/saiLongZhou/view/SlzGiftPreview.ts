import type { DragonBoatRacingMain_C } from '#proto';
import { isBig } from '../raceRules';
import { SlzGiftPreviewItem } from './SlzGiftPreviewItem';
import { SlzGiftPreviewUI } from './ui/SlzGiftPreviewUI';

/** Scrolled so far, a whole cell is hidden on the left. */
const ONE_CELL = 100;

/** The rewards of all stages. A click beside it closes it. */
export class SlzGiftPreview extends SlzGiftPreviewUI {
  constructor() {
    super();
    for (const list of [this._list1, this._list2]) {
      list.cell = SlzGiftPreviewItem;
      list.scrollBar.on('change', this, this.#showArrows);
    }
  }

  showInfo({ vos }: DragonBoatRacingMain_C): void {
    this._list1.array = vos.filter(isBig);
    this._list2.array = vos.filter(stage => !isBig(stage));
    this.#showArrows();
  }

  #showArrows(): void {
    const [across, down] = [this._list1.scrollBar, this._list2.scrollBar];
    this.btn_left.visible = across.value > ONE_CELL;
    this.btn_right.visible = across.value < across.max;
    this.jt.visible = down.value < down.max;
  }
}
