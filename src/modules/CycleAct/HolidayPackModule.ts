import { BaseModule } from '#modules/base/BaseModule';
import { showRewards } from '#modules/common/showRewards';
import type { HolidayPack_C, HolidayPackGet_C, RechargeSuccess_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { RechargeType } from '#tables/Enumerations';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LotteryGiftPanel } from './view/LotteryGiftPanel';

/** The packs of a holiday. */
export class HolidayPackModule extends BaseModule<LotteryGiftPanel> {
  #msg: HolidayPack_C | undefined;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.HolidayPackGet_C, this.onHolidayPackGet_C);
  }

  protected override onInit(): void {
    this.disposeOnClose = false;
    this.UIResUrls = ['res/ui/lottery.json', 'proto/HolidayLottery.proto'];
  }

  protected override onActive(): void {
    this.moduleUI ??= new LotteryGiftPanel(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.HolidayPack_C, this.onHolidayPack_C);
    this.addMessageListener(ModuleCommand.RECHARGE_SUCCESS, this.onRechargeSuccess);
    this.keepFresh(this.onHolidayPack_S);
  }

  onHolidayPack_S(): void {
    this.askFor({}, Cmd.HolidayPack_S);
  }

  onHolidayPackGet_S(id: number): void {
    this.sendOnce({ id }, Cmd.HolidayPackGet_S, Cmd.HolidayPackGet_C);
  }

  private onHolidayPack_C(msg: HolidayPack_C): void {
    this.#msg = msg;
    this.moduleUI!.showInfo(msg);
  }

  private onHolidayPackGet_C({ id, reward }: HolidayPackGet_C): void {
    showRewards(reward);
    if (!this.#msg) return;
    for (const pack of this.#msg.packs) if (pack.id === id) pack.num++;
    this.moduleUI!.showInfo(this.#msg);
  }

  private onRechargeSuccess({ type, typeId }: RechargeSuccess_C): void {
    if (type !== RechargeType.HOLIDAY_GIFT) return;
    this.onHolidayPack_S();
    showRewards(this.#msg?.packs.filter(({ id }) => id === typeId).at(-1)?.reward);
  }
}
