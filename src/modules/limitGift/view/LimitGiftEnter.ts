import { red } from '#core/text/wording';
import { openById } from '#data/openById';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { LayerManager } from '#ui/layers/LayerManager';
import { LimitGiftEnterUI } from './ui/LimitGiftEnterUI';

/** The icon on the main screen that leads back to the packs while they last. */
export class LimitGiftEnter extends LimitGiftEnterUI {
  constructor() {
    super();
    this.txt_time.endText = red('已结束');
    this.on('click', this, this.#open);
  }

  showInfo(): void {
    const end = FuncOpenManager.getInstance().getFuncIconTime(FunctionConst.FUNCTION_LIMIT_GIFT);
    if (!end) return;
    if (!this.parent) LayerManager.addOverMainScreen(this);
    this.txt_time.countTo(end / 1000);
  }

  #open(): void {
    openById(FunctionUIConst.UI_LIMIT_GIFT);
  }
}
