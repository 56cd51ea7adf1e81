import { MoneyType } from '#data/bag/MoneyType';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { DayState } from '../DayState';
import { ToadBlessingItemUI } from './ui/ToadBlessingItemUI';

const { SIGNED, ALL_TAKEN, MISSED, AHEAD } = DayState;

/** A day with its two rewards, and what the player can do about them. */
export class ToadBlessingItem extends ToadBlessingItemUI {
  protected override onData(): void {
    const { day, isBought } = this.dataSource;
    const { statue } = day;
    this.txt_title.text = `签到${day.condParm}天`;
    Object.assign(this.item1, { showGou: statue === SIGNED || statue === ALL_TAKEN, dataSource: day.propRew1 });
    Object.assign(this.item2, { showGou: statue === ALL_TAKEN, lock: !isBought, dataSource: day.propRew2 });

    const isMissed = statue === MISSED;
    this.boxMissed.visible = isMissed;
    this.imgMoney.skin = isMissed ? MoneyUtil.getMoneyUrl(MoneyType.diamonds) : '';
    this.btnGet.visible = isMissed || statue === SIGNED;
    Object.assign(
      this.btnGet,
      isMissed ? { label: `${day.payMunCsm}补签`, labelPadding: '0,0,0,30' } : { label: '继续领取', labelPadding: '' },
    );
    this.imgClaimed.visible = statue === ALL_TAKEN;
    this.lblWait.visible = statue === AHEAD;
    this.btnQiandao.visible = statue < SIGNED || statue > AHEAD;
    RedPointUtil.showRedOn(this.btnGet, isMissed || isBought);
    RedPointUtil.showRedOn(this.btnQiandao, true);
  }
}
