import { green } from '#core/text/wording';
import { AttrConfig } from '#data/roles/AttrConfig';
import type { XmExtAttrVO } from '#proto';
import { XiangMoTaAttrGridUI } from './ui/XiangMoTaAttrGridUI';

function tipOf(bonus: XmExtAttrVO): string {
  const name = AttrConfig.getAttrName(bonus.key);
  return `${name}${green(`${bonus.level}级`)}<br/>${name}+${AttrConfig.getAttrFormat(bonus)}`;
}

/** A bonus that is held or offered, or a slot that is empty or still locked. */
export class XiangMoTaAttrGrid extends XiangMoTaAttrGridUI {
  protected override onData(): void {
    const { bool: isOpen, pzVO: unlockedBy, msgVO, isUp, isShowTip } = this.dataSource;
    const bonus = isOpen ? msgVO : undefined;
    this.lockBox.visible = !isOpen;
    this.needNum.text = unlockedBy && `${unlockedBy.storeyId}-${unlockedBy.chapterId}`;
    this.infoBox.visible = isOpen;
    this.bg.skin = `itemRes/img_itemBg${bonus?.quality ?? 1}.png`;
    this.btn_add.visible = !bonus;
    this.nameBox.visible = this.lvBg.visible = !!bonus;
    this.nameBox.tooltip = bonus && isShowTip ? tipOf(bonus) : undefined;
    this.attrName.skin = bonus ? `res/icon/attr/${bonus.key}${bonus.quality}.png` : '';
    this.txt_lv.text = bonus?.level;
    this.jt.visible = isUp;
  }
}
