/*
 * Wraps a new panel, built on the given module, in a titled frame under this feature's window id,
 * and gives the frame a help id with its title.
 */
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { BaseTitleFrame } from '#ui/frames/BaseTitleFrame';
import type { BaoJiaModule } from '../BaoJiaModule';
import { BaoJiaPanel } from './BaoJiaPanel';

const HELP = 7021802;

/** The window of the treasure armours. */
export class BaoJiaWindow extends BaseTitleFrame<BaoJiaPanel> {
  constructor(module: BaoJiaModule) {
    super({
      windowId: FunctionUIConst.UI_BAO_JIA,
      titleSkin: 'baoJia/img_title1.png',
      panelView: new BaoJiaPanel(module),
    });
    this.showTipImg(HELP, '宝甲说明');
  }
}
