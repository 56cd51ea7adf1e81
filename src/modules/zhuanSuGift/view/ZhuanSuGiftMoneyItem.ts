import { PackPriceItem } from '../../offer/view/PackPriceItem';

/** One of the prices of a hero's pack. */
export class ZhuanSuGiftMoneyItem extends PackPriceItem {
  constructor() {
    super();
    this.width = 110;
    this.imgMask.skin = 'zhuanSuGift/img_hd.png';
  }
}
