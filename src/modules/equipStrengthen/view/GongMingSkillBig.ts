import { bonusText, iconOf } from '../resonances';
import { GongMingSkillBigUI } from './ui/GongMingSkillBigUI';

/** What all activated resonances give of one attribute. */
export class GongMingSkillBig extends GongMingSkillBigUI {
  protected override onData(): void {
    this.iconSkill.skin = iconOf(this.dataSource);
    this.lblSkill.text = bonusText(this.dataSource);
  }
}
