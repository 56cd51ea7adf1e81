import { StageState } from '../raceRules';
import { SlzGiftPreviewItemUI } from './ui/SlzGiftPreviewUI';

/** A stage's reward in the preview. */
export class SlzGiftPreviewItem extends SlzGiftPreviewItemUI {
  protected override onData(): void {
    const { id, reward, state } = this.dataSource;
    this.itemGrid.showItem(reward[0]);
    this.txt_num.text = `第${id}段`;
    this.ylq.visible = state === StageState.CLAIMED;
  }
}
