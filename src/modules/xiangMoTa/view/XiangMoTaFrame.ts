import { FunctionUIConst } from '#tables/FunctionUIConst';
import { BaseTitleFrame } from '#ui/frames/BaseTitleFrame';
import type { XiangMoTaModule } from '../XiangMoTaModule';
import { XiangMoTaPanel } from './XiangMoTaPanel';

/** The window of the demon tower. */
export class XiangMoTaFrame extends BaseTitleFrame<XiangMoTaPanel> {
  constructor(module: XiangMoTaModule) {
    super({
      titleSkin: 'xiangMoTa/img_title.png',
      windowId: FunctionUIConst.UI_XIANG_MO_TA,
      panelView: new XiangMoTaPanel(module),
    });
  }
}
