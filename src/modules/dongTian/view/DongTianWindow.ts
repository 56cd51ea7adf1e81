import { FunctionUIConst } from '#tables/FunctionUIConst';
import { BaseTitleFrame } from '#ui/frames/BaseTitleFrame';
import type { DongTianModule } from '../DongTianModule';
import { DongTianPanel } from './DongTianPanel';

/** The frame round the land. */
export class DongTianWindow extends BaseTitleFrame<DongTianPanel> {
  constructor(module: DongTianModule) {
    const panelView = new DongTianPanel(module);
    super({ titleSkin: 'dongTian/img_title1.png', windowId: FunctionUIConst.UI_DONG_TIAN, panelView });
  }
}
