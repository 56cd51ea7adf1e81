import { BaseTitleFrame } from '#ui/frames/BaseTitleFrame';
import type { XiangMoTaModule } from '../XiangMoTaModule';
import { XiangMoTaChoosePanel } from './XiangMoTaChoosePanel';

/** The window in which a bonus is chosen. */
export class XiangMoTaChooseFrame extends BaseTitleFrame<XiangMoTaChoosePanel> {
  constructor(module: XiangMoTaModule) {
    super({ titleSkin: 'xiangMoTa/img_title3.png', panelView: new XiangMoTaChoosePanel(module) });
  }
}
