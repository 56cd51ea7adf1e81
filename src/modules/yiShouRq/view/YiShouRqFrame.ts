import { FunctionUIConst } from '#tables/FunctionUIConst';
import { BaseTitleFrame } from '#ui/frames/BaseTitleFrame';
import type { YiShouRqModule } from '../YiShouRqModule';
import { YiShouRqPanel } from './YiShouRqPanel';

/** The window of the invasion. */
export class YiShouRqFrame extends BaseTitleFrame<YiShouRqPanel> {
  constructor(module: YiShouRqModule) {
    super({
      titleSkin: 'yiShouRQ/img_title.png',
      windowId: FunctionUIConst.UI_YSRQ,
      panelView: new YiShouRqPanel(module),
    });
  }
}
