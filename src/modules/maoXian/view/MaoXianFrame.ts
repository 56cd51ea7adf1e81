import { FunctionUIConst } from '#tables/FunctionUIConst';
import { BaseTitleFrame } from '#ui/frames/BaseTitleFrame';
import type { MaoXianModule } from '../MaoXianModule';
import { MaoXianPanel } from './MaoXianPanel';

/** The window of the adventure. */
export class MaoXianFrame extends BaseTitleFrame<MaoXianPanel> {
  constructor(module: MaoXianModule) {
    super({
      titleSkin: 'maoXian/img_title.png',
      windowId: FunctionUIConst.UI_MAO_XIAN,
      panelView: new MaoXianPanel(module),
    });
  }
}
