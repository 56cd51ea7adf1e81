import { BaseTitleFrame } from '#ui/frames/BaseTitleFrame';
import type { MaoXianModule } from '../MaoXianModule';
import { MaoXianGiftPanel } from './MaoXianGiftPanel';

/** The window of the adventure's gifts. */
export class MaoXianGiftFrame extends BaseTitleFrame<MaoXianGiftPanel> {
  constructor(module: MaoXianModule) {
    super({ titleSkin: 'maoXian/img_title2.png', panelView: new MaoXianGiftPanel(module) });
  }
}
