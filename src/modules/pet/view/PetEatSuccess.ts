import { AttrUtil } from '#data/roles/AttrUtil';
import { PetDataManager } from '#data/roles/PetDataManager';
import type { PetInfoVO } from '#proto';
import { changedItem } from './parts/extraAttributes';
import { PetEatSuccessUI } from './ui/pet/PetEatSuccessUI';

export type Strength = Pick<PetInfoVO, 'baseAttrs' | 'extAttrs'>;

/** A hero before and after he has devoured a twin. */
export class PetEatSuccess extends PetEatSuccessUI {
  setDataProvider(before: Strength, after: PetInfoVO): void {
    this.sp.show(after.tid);
    this.lblName.text = PetDataManager.getInstance().getPetMode(after.tid)?.name ?? '';
    this.hboxStar.show(after.star);
    this.lblAttr.compare(
      AttrUtil.getAttrDes2(before.baseAttrs, '     +', '\n'),
      AttrUtil.getAttrDes4(after.baseAttrs, '+'),
    );
    this.itemBox.dataSource = after.extAttrs.map(attribute => {
      const old = before.extAttrs.find(({ id }) => id === attribute.id);
      return Object.assign(changedItem(attribute, old), { propsStatus: Number(!!old && attribute.level > old.level) });
    });
  }
}
