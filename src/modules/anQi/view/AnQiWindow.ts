import { FunctionUIConst } from '#tables/FunctionUIConst';
import { BaseTitleFrame } from '#ui/frames/BaseTitleFrame';
import type { AnQiModule } from '../AnQiModule';
import { AN_QI_SELECT_CHANGE, AnQiPanel } from './AnQiPanel';

/** The window of the hidden weapons. Its title follows the tab. */
export class AnQiWindow extends BaseTitleFrame<AnQiPanel> {
  constructor(module: AnQiModule) {
    super({ windowId: FunctionUIConst.UI_AN_QI, titleSkin: 'anQi/img_t1.png', panelView: new AnQiPanel(module) });
    this.panelView.on(AN_QI_SELECT_CHANGE, this, this.#showTitle);
  }

  #showTitle(tab: number): void {
    this.title.skin = `anQi/img_t${tab + 1}.png`;
  }
}
