import { cashText } from '#data/bag/cashPrice';
import { MoneyType } from '#data/bag/MoneyType';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { Button, image, layoutOf } from '#engine';
import { writeAmounts } from '#ui/text/writeAmounts';
import { RedPointUtil } from './RedPointUtil';

/** What something costs, as a button says it. */
export interface Price {
  readonly label: string;
  readonly icon?: string;
  /** It calls for attention. */
  readonly isFree?: boolean;
  /** The player watches a video for it, which not every host allows. */
  readonly isVideo?: boolean;
}

export const Price = {
  free: { label: '免费', isFree: true } as Price,
  video: { label: '免费', icon: 'common/img_video.png', isVideo: true } as Price,
  /** As a table lists it: the player's discount is taken off. */
  cash: (rmb: number): Price => ({ label: cashText(rmb) }),
  /** In a `MoneyType`, with the template where that is an item. */
  money: (amount: number, type: number = MoneyType.diamonds, tempId = 0): Price => ({
    label: `${amount}`,
    icon: MoneyUtil.getMoneyUrl(type, tempId),
  }),
};

/** Where the icon stands, and what it leaves to the caption; for long prices at the button's edge. */
const USUAL = { x: 16, padding: '0,0,0,30' };
const AT_EDGE = { x: 5, padding: '0,6,0,42' };
const ICON = 36;

/** A button that shows a price. */
export class PriceButton extends layoutOf(Button)(
  { skin: 'common/btn_3.png', width: 142, height: 50, labelSize: 24, labelColors: '#fefeff' },
  image('imgMoney', { x: 16, centerY: -1, width: ICON, height: ICON, mouseEnabled: false }),
) {
  showPrice({ label, icon = '', isFree }: Price): void {
    const amount = Number(label);
    writeAmounts(this.caption, this.width - 48, form => (form && amount ? form(amount) : label));
    // The caption stands in the middle of what the icon's padding leaves.
    const free = this.width + 30 - 2 * (USUAL.x + ICON);
    const { x, padding } = this.caption.textWidth > free ? AT_EDGE : USUAL;
    this.labelPadding = icon ? padding : '';
    this.imgMoney.x = x;
    this.imgMoney.skin = icon;
    RedPointUtil.showRedOn(this, !!isFree);
  }
}
