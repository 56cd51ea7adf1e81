import { PetSkillTipItemUI } from './ui/pet/PetSkillTipItemUI';

/** A level of a hero's skill, and when he learns it. */
export class PetSkillTipItem extends PetSkillTipItemUI {
  protected override onData(): void {
    if (!this.dataSource) return;
    const { level, unlockText, desc } = this.dataSource;
    this.lblLevel.text = `参战技能（Lv.${level}）`;
    this.lblUnlock.text = unlockText || '召唤后解锁';
    this.htmlSkill.text = desc;
  }
}
