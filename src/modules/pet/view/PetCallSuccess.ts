import { AttrUtil } from '#data/roles/AttrUtil';
import { PetDataManager } from '#data/roles/PetDataManager';
import { qualityAttributes } from '../petRules';
import { attributeItem } from './parts/extraAttributes';
import { PetCallSuccessUI } from './ui/petCall/PetCallSuccessUI';

/** A hero has joined the player. */
export class PetCallSuccess extends PetCallSuccessUI {
  protected override onData(): void {
    const { petId, attr } = this.dataSource;
    const { name = '', quality = 0 } = PetDataManager.getInstance().getPetMode(petId) ?? {};
    this.sp.show(petId);
    this.lblName.text = name;
    this.lblAttr.text = AttrUtil.getAttrDes2(qualityAttributes(quality), '     ', '\n');
    this.itemBox.dataSource = attr.map(attribute => attributeItem(attribute));
  }
}
