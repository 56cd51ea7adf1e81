import { isSoldOut, priceOf } from '../../offer/packRules';
import { choiceIn } from './OptionalGiftChose';
import { OptionalGiftItemUI } from './ui/OptionalGiftItemUI';

/** Packs of this type have a plus between what is fixed and what is chosen. */
const WITH_PLUS = 2;
/** Where the fixed items end, from the right. */
const FIXED_END = { paid: 494, free: 178 };

/** A pack with its fixed items and its slots. */
export class OptionalGiftItemRender extends OptionalGiftItemUI {
  protected override onData(): void {
    const pack = this.dataSource;
    const { name: title, reward: rewards, grids, rmb } = pack;
    const limit = `可购买次数:${pack.quota}`;
    this.showPack({ title, rewards, price: priceOf(pack), limit, isSoldOut: isSoldOut(pack) });
    this.itemBox.right = rmb || grids.length ? FIXED_END.paid : FIXED_END.free;
    this.imgAdd.visible = pack.type === WITH_PLUS;
    this.slotBox.opensTips = !rmb;
    this.slotBox.dataSource = grids.map(choiceIn);
    this.slotBox.visible = grids.length > 0;
  }
}
