import { single } from '#core/Singleton';
import { LayerManager } from '#ui/layers/LayerManager';
import { CommonDescPanelUI } from './ui/CommonDescPanelUI';

/** Explains a feature in a long text. A click beside it closes it. */
export class CommonDescPanel extends CommonDescPanelUI {
  static getInstance(): CommonDescPanel {
    return single(CommonDescPanel);
  }

  showInfo(desc: string, title: string): void {
    this.txt_title.text = title;
    this.txt_desc.text = desc;
    this.viewPanel.scrollTo(0, 0);
    if (!this.parent) LayerManager.subPanel.addChild(this);
  }
}
