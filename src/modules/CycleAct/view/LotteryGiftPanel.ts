import { HtmlUtil } from '#core/text/HtmlUtil';
import { TimeUtil } from '#core/text/TimeUtil';
import type { HolidayPack_C } from '#proto';
import { RechargeType } from '#tables/Enumerations';
import { buyDailyPack, dailyPacksInOrder } from '#ui/rewards/DailyPackRow';
import type { HolidayPackModule } from '../HolidayPackModule';
import { LotteryGiftPanelUI } from './ui/LotteryGiftPanelUI';

/** They let the last pack scroll clear of the tabs. */
const BLANK_ROWS = [undefined, undefined];

/** The page of the holiday's packs. */
export class LotteryGiftPanel extends LotteryGiftPanelUI {
  constructor(module: HolidayPackModule) {
    super();
    this.txt_time3.format = left => `${TimeUtil.getTime0(left)}后结束`;
    this.txt_time3.endText = HtmlUtil.fontColor('活动已结束', '#ff0000');
    this._list3.hold(({ id }) => id);
    this._list3.onButton(
      row => row.btn_buy,
      pack => buyDailyPack(pack, RechargeType.HOLIDAY_GIFT, id => module.onHolidayPackGet_S(id)),
    );
  }

  showInfo({ time, packs }: HolidayPack_C): void {
    this.txt_time3.countTo(time);
    this._list3.array = [...dailyPacksInOrder(packs), ...BLANK_ROWS];
  }
}
