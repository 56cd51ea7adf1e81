import { PetSkillTipItem } from './PetSkillTipItem';
import { PetSkillTipUI } from './ui/pet/PetSkillTipUI';

/** All levels of a hero's skill. */
export class PetSkillTip extends PetSkillTipUI {
  protected override onData(): void {
    this.list.cell = PetSkillTipItem;
    this.list.show(this.dataSource);
  }
}
