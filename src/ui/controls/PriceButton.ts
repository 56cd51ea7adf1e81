import { cashText } from '#data/bag/cashPrice';
import { MoneyType } from '#data/bag/MoneyType';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { Button, image, layoutOf } from '#engine';
import { RedPointUtil } from './RedPointUtil';

/** What something costs, as a button says it. */
export interface Price {
  readonly label: string;
  readonly icon?: string;
  /** It calls for attention. */
  readonly isFree?: boolean;
}

export const Price = {
  free: { label: '免费', isFree: true } as Price,
  video: { label: '免费', icon: 'common/img_video.png' } as Price,
  /** As a table lists it: the player's discount is taken off. */
  cash: (rmb: number): Price => ({ label: cashText(rmb) }),
  /** In a `MoneyType`, with the template where that is an item. */
  money: (amount: number, type: number = MoneyType.diamonds, tempId = 0): Price => ({
    label: `${amount}`,
    icon: MoneyUtil.getMoneyUrl(type, tempId),
  }),
};

const BESIDE_ICON = '0,0,0,30';

/** A button that shows a price. */
export class PriceButton extends layoutOf(Button)(
  { skin: 'common/btn_3.png', width: 142, height: 50, labelSize: 24, labelColors: '#fefeff' },
  image('imgMoney', { x: 16, centerY: -1, width: 36, height: 36, mouseEnabled: false }),
) {
  showPrice({ label, icon = '', isFree }: Price): void {
    this.label = label;
    this.labelPadding = icon ? BESIDE_ICON : '';
    this.imgMoney.skin = icon;
    RedPointUtil.showRedOn(this, !!isFree);
  }
}
