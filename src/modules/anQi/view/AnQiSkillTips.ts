import { timers } from '#engine';
import { LayerManager } from '#ui/layers/LayerManager';
import { AnQiSkillTipsUI } from './ui/AnQiSkillTipsUI';

/** What a skill does. A click on any window takes it away. */
export class AnQiSkillTips extends AnQiSkillTipsUI {
  constructor() {
    super();
    this.on('leave', this, this.#stopListening);
  }

  protected override onData(): void {
    const { txt_desc } = this;
    txt_desc.text = this.dataSource;
    this.size(2 * txt_desc.x + txt_desc.textWidth, 2 * txt_desc.y + txt_desc.textHeight);
    // The click that has brought the text is still on its way up.
    this.#stopListening();
    timers.frameOnce(1, this, this.#listen);
  }

  #listen(): void {
    LayerManager.subPanel.on('click', this, this.removeSelf);
  }

  #stopListening(): void {
    timers.clear(this, this.#listen);
    LayerManager.subPanel.off('click', this, this.removeSelf);
  }
}
