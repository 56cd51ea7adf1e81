import { BaseTitleFrame } from '#ui/frames/BaseTitleFrame';
import { GiftCodePanel } from './GiftCodePanel';

/** The window for a gift code. */
export class GiftCodeWindow extends BaseTitleFrame<GiftCodePanel> {
  constructor() {
    super({ titleSkin: 'setting/title3.png', panelView: new GiftCodePanel() });
  }
}
