import { FunctionUIConst } from '#tables/FunctionUIConst';
import { BaseTitleFrame } from '#ui/frames/BaseTitleFrame';
import type { HorseModule } from '../HorseModule';
import { HorseView } from './HorseView';

/** The frame of the mount. */
export class HorseWindow extends BaseTitleFrame<HorseView> {
  constructor(module: HorseModule) {
    super({ titleSkin: 'horse/img_title1.png', windowId: FunctionUIConst.UI_HORSE, panelView: new HorseView(module) });
  }
}
