import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { bonusText, iconOf, isActivated } from '../resonances';
import { GongMingItemUI } from './ui/GongMingItemUI';

/** A resonance: activated, within reach, or some stages away. */
export class GongMingItem extends GongMingItemUI {
  protected override onData(): void {
    const { quenchGrade, currStage, attrList } = this.dataSource;
    this.lblStage.text = `淬炼${quenchGrade}阶`;
    this.iconSkill.skin = attrList?.[0] ? iconOf(attrList[0]) : '';
    this.lblSkill.owner = quenchGrade;
    this.lblSkill.text = (attrList ?? []).map(bonusText).join('<br/>');

    const isActive = isActivated(this.dataSource);
    this.lblActived.visible = isActive;
    this.btnActive.visible = !isActive && currStage >= quenchGrade;
    this.barProgress.visible = !isActive && currStage < quenchGrade;
    this.barProgress.show(currStage, quenchGrade);
    RedPointUtil.showRedOn(this.btnActive, this.btnActive.visible);
  }
}
