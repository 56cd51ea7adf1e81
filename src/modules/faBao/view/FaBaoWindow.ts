import { FunctionUIConst } from '#tables/FunctionUIConst';
import { BaseTitleFrame } from '#ui/frames/BaseTitleFrame';
import type { FaBaoModule } from '../FaBaoModule';
import { FaBaoMainView } from './FaBaoMainView';

/** The frame of the treasures. */
export class FaBaoWindow extends BaseTitleFrame<FaBaoMainView> {
  constructor(module: FaBaoModule) {
    const panelView = new FaBaoMainView(module);
    super({ titleSkin: 'faBao/img_title.png', windowId: FunctionUIConst.UI_FABAO, panelView });
  }
}
