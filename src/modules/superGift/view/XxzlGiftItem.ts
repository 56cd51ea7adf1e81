import { SuperGiftItem } from './SuperGiftItem';

/** The same in other colours, by which free packs are told from paid ones. */
export class XxzlGiftItem extends SuperGiftItem {
  protected override onData(): void {
    super.onData();
    const isFree = !this.dataSource.rmb;
    this.imgStrip.skin = isFree ? 'superGift/img_green.png' : 'superGift/img_zise.png';
    this.imgFree.visible = isFree && this.btn_buy.visible;
    if (isFree) this.btn_buy.label = '';
  }
}
