import { DispatchManager } from '#core/schedule/DispatchManager';
import { Shortfall } from '#data/bag/Shortfall';
import { ItemConfig } from '#data/items/ItemConfig';
import { ModuleCommand } from '#tables/ModuleCommand';
import { iconOf, ManualEvent, skillTextOf } from '../jianFaRules';
import { JianFaBaseItemUI } from './ui/JianFaBaseItemUI';

/** A manual. It offers to be learned while the bag holds its cost. */
export class JianFaBaseItem extends JianFaBaseItemUI {
  constructor() {
    super();
    this.xxBox.on('click', this, this.#learn);
    this.icon.on('click', this, this.#explain);
  }

  protected override onData(): void {
    const { pzVO, bool: isLearned, showName, sxzState = false } = this.dataSource;
    this.txt_name.text = showName ? pzVO.name2 : '';
    this.nameBg.visible = showName;
    ItemConfig.colorName(this.txt_name, pzVO.quality, true);
    this.icon.skin = iconOf(pzVO);
    this.icon.gray = !isLearned;
    this.xxBox.visible = !isLearned && ItemConfig.propEnough(pzVO.propCsm);
    this.sxz.visible = sxzState;
  }

  #learn(): void {
    const { id, propCsm } = this.dataSource.pzVO;
    if (ItemConfig.propEnough(propCsm)) DispatchManager.dispatchEventN(ManualEvent.LEARN, id);
    else Shortfall.showSource(ItemConfig.getInstance().getItemVoByStr(propCsm).tempId);
    DispatchManager.dispatchEventN(ManualEvent.SELECT, id);
  }

  #explain(): void {
    const { pzVO, showTips } = this.dataSource;
    if (showTips && !this.xxBox.visible)
      DispatchManager.dispatchEventN(ModuleCommand.JIAN_FA_SHOW_TIP, skillTextOf(pzVO));
    DispatchManager.dispatchEventN(ManualEvent.SELECT, pzVO.id);
  }
}
