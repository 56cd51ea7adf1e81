import { FunctionUIConst } from '#tables/FunctionUIConst';
import { BaseTitleFrame } from '#ui/frames/BaseTitleFrame';
import type { YaoWangModule } from '../YaoWangModule';
import { YaoWangPanel } from './YaoWangPanel';

/** The window of the demon kings. */
export class YaoWangFrame extends BaseTitleFrame<YaoWangPanel> {
  constructor(module: YaoWangModule) {
    super({
      titleSkin: 'yaoWang/img_title.png',
      windowId: FunctionUIConst.UI_YAO_WANG,
      panelView: new YaoWangPanel(module),
    });
  }
}
