import { ItemConfig } from '#data/items/ItemConfig';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { activationItemOf, isLocked, LookStatus } from '../horseRules';
import { HorseHuaXingItemUI } from './ui/HorseHuaXingPanelUI';

/** A look in the list: locked, ready to be activated, or in use. */
export class HorseHuaXingItem extends HorseHuaXingItemUI {
  protected override onData(): void {
    const look = this.dataSource;
    this.grid.showItem(ItemConfig.getInstance().itemVO(Number(look.pzVO.showProp)), { showClickTip: false });
    this.imgMask.visible = isLocked(look);
    this.gou.visible = look.clothVO?.status === LookStatus.IN_USE;
    RedPointUtil.showRedOn(this, isLocked(look) && ItemConfig.getNumByTempId(activationItemOf(look)) > 0);
  }
}
