/*
 * Fills the notice shown for a hero's new level with his body, name, attributes and the skill text
 * that belongs to that level.
 */
import { AttrUtil } from '#data/roles/AttrUtil';
import { PetDataManager } from '#data/roles/PetDataManager';
import { skillLevelAt, skillOf } from '../petRules';
import { PetUpLevelSuccessUI } from './ui/pet/PetUpLevelSuccessUI';

/** A hero has reached a level at which his skill grows. */
export class PetUpLevelSuccess extends PetUpLevelSuccessUI {
  protected override onData(): void {
    const { tid, level, baseAttrs } = this.dataSource;
    this.sp.show(tid);
    this.lblName.text = PetDataManager.getInstance().getPetMode(tid)?.name ?? '';
    // The old level is derived and presumes a single step: level 10 shows Lv.9 and Lv.10.
    this.lblLv1.text = `Lv.${level - 1}`;
    this.lblLv2.text = `Lv.${level}`;
    this.htmlAttr.text = AttrUtil.getAttrDes2(baseAttrs, '+', '\n');
    this.htmlSkill.text = skillOf(tid, skillLevelAt(level))?.desc ?? '';
  }
}
