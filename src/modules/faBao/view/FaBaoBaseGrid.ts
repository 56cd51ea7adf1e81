import { DispatchManager } from '#core/schedule/DispatchManager';
import { ModuleCommand } from '#tables/ModuleCommand';
import { FaBaoBaseGridUI } from './ui/FaBaoGridUI';

/** A treasure's icon with its level, or an empty place. A click on a treasure asks for its detail. */
export class FaBaoBaseGrid extends FaBaoBaseGridUI {
  constructor() {
    super();
    this.on('click', this, this.#open);
  }

  protected override onData(): void {
    const { vo, pzVO, isOpen } = this.dataSource;
    this.bg.skin = `itemRes/img_itemBg${pzVO?.quality ?? 1}.png`;
    this.icon.skin = pzVO ? `res/icon/faBao/${pzVO.resId}.png` : '';
    this.icon.gray = !vo?.level;
    this.add.visible = !pzVO;
    this.add.skin = isOpen ? 'itemRes/img_itemAdd.png' : 'itemRes/img_itemLock.png';
    this.lvBox.visible = !!vo;
    this.txt_lv.text = vo ? `${vo.level}级` : '';
  }

  #open(): void {
    const pzVO = this.dataSource?.pzVO;
    if (pzVO) DispatchManager.dispatchEventN(ModuleCommand.FA_BAO_SHOW_DETAIL, pzVO);
  }
}
