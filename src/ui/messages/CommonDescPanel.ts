import { single } from '#core/Singleton';
import { bringUp } from '#ui/layers/bringUp';
import { CommonDescPanelUI } from './ui/CommonDescPanelUI';

const MOST_TEXT_HEIGHT = 525;
/** What the popup takes above and below its text. */
const AROUND = 79;
const AIR = 10;

/** Explains a feature, and is no higher than its text needs. A click beside it closes it. */
export class CommonDescPanel extends CommonDescPanelUI {
  static getInstance(): CommonDescPanel {
    return single(CommonDescPanel);
  }

  showInfo(desc: string, title: string): void {
    this.txt_title.text = title;
    this.txt_desc.text = desc;
    this.viewPanel.height = Math.min(this.txt_desc.textHeight + AIR, MOST_TEXT_HEIGHT);
    this.height = this.viewPanel.height + AROUND;
    this.viewPanel.scrollTo(0, 0);
    bringUp(this);
  }
}
