import { ConvertUtil } from '#core/text/ConvertUtil';
import { TimeUtil } from '#core/text/TimeUtil';
import { green } from '#core/text/wording';
import { GameParams } from '#launch/GameParams';
import type { AccRechargeMain_C } from '#proto';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { stateOfGoal } from '#ui/rewards/RewardState';
import type { RechargeGiftModule } from '../RechargeGiftModule';
import { AccRechargeItem } from './AccRechargeItem';
import { AccRechargeUI } from './ui/AccRechargeUI';

const DAYS = 2;
const DAILY = 3;

function periodOf(type: number, seconds: number): string {
  return type === DAILY
    ? `剩余${green(TimeUtil.getTime23(seconds))}<br/>每日0点重置`
    : `进行中：${green(TimeUtil.getTime0(seconds))}`;
}

function totalOf({ type, num }: AccRechargeMain_C): string {
  return type === DAYS ? `已连续充值：${num}天` : `已累计充值：${ConvertUtil.passLastZero(num)}元`;
}

/** The rewards for the sum that the player has paid, for the days on which he has, or for today's sum. */
export class AccRechargePanel extends AccRechargeUI {
  constructor(module: RechargeGiftModule) {
    super();
    if (GameParams.discount === 1) this.lbltips.removeSelf();
    const claim = (id: number) => module.onAccRechargeGet_S(this.dataSource.type, id);
    this.item.btn_claim.on('click', this, () => claim(0));
    this.lblTime.format = seconds => periodOf(this.dataSource.type, seconds);
    this.list.cell = AccRechargeItem;
    this.list.onButton(
      row => row.btn_get,
      ({ step }) => claim(step.id),
    );
    this.list.onButton(
      row => row.btn_go,
      () => module.goToTopUp(),
    );
    this.on('enter', this, () => this.list.scrollTo(0));
  }

  protected override onData(): void {
    const { type, time, num: total, free, freeState, rechargeVO } = this.dataSource;
    this.imgTop.skin = `res/ui/rechargeGift/top_${type}.png`;
    this.lblTime.countTo(time);
    this.lblTotalRecharge.text = totalOf(this.dataSource);
    this.item.show(free, stateOfGoal(!!free, freeState > 0));
    RedPointUtil.showRedOn(this.item, this.item.btn_claim.visible);
    this.list.array = rechargeVO.map(step => ({ step, total }));
  }
}
