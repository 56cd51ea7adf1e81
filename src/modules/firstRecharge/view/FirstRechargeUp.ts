import { PetDataManager } from '#data/roles/PetDataManager';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { skillOf } from '../../pet/petRules';
import { FirstRechargeUpUI } from './ui/FirstRechargeUpUI';

const LEAST_HEIGHT = 734;
const BELOW_TEXTS = 90;

/** A hero has become a better one: his skill before and after. */
export class FirstRechargeUp extends FirstRechargeUpUI {
  showInfo(before: number, after: number): void {
    this.figure.setEquipId(BodyAnimator.CLOTH, PetDataManager.getInstance().getPetMode(before)?.resourceId ?? 0);
    this.figure.startPlay();
    this.txt_before.text = skillOf(before, 1)?.desc ?? '';
    this.txt_after.text = skillOf(after, 1)?.desc ?? '';
    this.height = Math.max(LEAST_HEIGHT, this.texts.y + this.texts.height + BELOW_TEXTS);
  }
}
