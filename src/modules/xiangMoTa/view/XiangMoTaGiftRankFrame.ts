import { BaseTitleFrame } from '#ui/frames/BaseTitleFrame';
import { XiangMoTaGiftRankPanel } from './XiangMoTaGiftRankPanel';

/** The window of the tower's sweep rewards. */
export class XiangMoTaGiftRankFrame extends BaseTitleFrame<XiangMoTaGiftRankPanel> {
  constructor() {
    super({ titleSkin: 'xiangMoTa/img_title2.png', panelView: new XiangMoTaGiftRankPanel() });
  }
}
