import { BaseTitleFrame } from '#ui/frames/BaseTitleFrame';
import { YiShouRqGiftRankPanel } from './YiShouRqGiftRankPanel';

/** The window of the invasion's rank rewards. */
export class YiShouRqGiftRankFrame extends BaseTitleFrame<YiShouRqGiftRankPanel> {
  constructor() {
    super({ titleSkin: 'yiShouRQ/img_title3.png', panelView: new YiShouRqGiftRankPanel() });
  }
}
