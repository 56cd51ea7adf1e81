import { FunctionUIConst } from '#tables/FunctionUIConst';
import { BaseTitleFrame } from '#ui/frames/BaseTitleFrame';
import type { JianFaModule } from '../JianFaModule';
import { JianFaView } from './JianFaView';

const HELP = 7021702;

/** The frame of the techniques. */
export class JianFaWindow extends BaseTitleFrame<JianFaView> {
  constructor(module: JianFaModule) {
    const panelView = new JianFaView(module);
    super({ titleSkin: 'jianFa/img_title.png', windowId: FunctionUIConst.UI_GONGFA, panelView });
    this.showTipImg(HELP, '功法说明');
  }
}
