import { openById } from '#data/openById';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import type { XiaKeGiftMain_C } from '#proto';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { LayerManager } from '#ui/layers/LayerManager';
import { ENDED, hasStock, headOf } from '../giftRules';
import { ZhuanSuGiftEnterUI } from './ui/ZhuanSuGiftEnterUI';

/** The icon on the main screen that leads back to the gift while it lasts. */
export class ZhuanSuGiftEnter extends ZhuanSuGiftEnterUI {
  constructor() {
    super();
    this.txt_time.endText = ENDED;
    this.on('click', this, () => openById(FunctionUIConst.UI_XIA_KE_GIFT));
  }

  showInfo(): void {
    const end = FuncOpenManager.getInstance().getFuncIconTime(FunctionConst.FUNCTION_XIA_KE_GIFT);
    if (!end) return;
    if (!this.parent) LayerManager.addOverMainScreen(this);
    this.txt_time.countTo(end / 1000);
  }

  refreshShow({ packs }: XiaKeGiftMain_C): void {
    const pack = packs.find(hasStock);
    this.head.skin = (pack && headOf(pack)) ?? this.head.skin;
  }
}
