import { MoneyType } from '#data/bag/MoneyType';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { BaseModule } from '#modules/base/BaseModule';
import { showRewards } from '#modules/common/showRewards';
import type { BlessGet_C, BlessMain_C, BlessVO, PropsVO, RechargeSuccess_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { RechargeType } from '#tables/Enumerations';
import { ModuleCommand } from '#tables/ModuleCommand';
import { DayState } from './DayState';
import { ToadBlessing } from './view/ToadBlessing';

/** The toad's blessing: a reward for each day that is signed, and a second one for those who have paid. */
export class ToadBlessingModule extends BaseModule<ToadBlessing> {
  /** The days as the server told them last, with what it has confirmed since. */
  mainMesg: BlessMain_C | undefined;
  /** What the last claim is to bring. The server may have told the new state by the time that it confirms it. */
  #due: readonly PropsVO[] = [];

  protected override initListeners(): void {
    this.addSocketListener(Cmd.BlessMain_C, this.onBlessMain_C);
    this.addSocketListener(Cmd.BlessGet_C, this.onBlessGet_C);
  }

  protected override onInit(): void {
    this.disposeOnClose = false;
    this.UIResUrls = ['res/ui/toadBlessing.json', 'proto/ToadBless.proto'];
  }

  protected override onActive(): void {
    this.moduleUI ??= new ToadBlessing(this);
  }

  protected override onOpen(): void {
    this.addMessageListener(ModuleCommand.RECHARGE_SUCCESS, this.onCheckRecharge);
    this.keepFresh(this.onBlessMain_S);
  }

  private onBlessMain_S(): void {
    this.askFor({}, Cmd.BlessMain_S);
  }

  /** From the button of a day, which shows no price, or from that of the offer. */
  buy(day?: BlessVO): void {
    const sold = day ?? this.mainMesg?.vos[0];
    if (sold)
      this.dispatch(ModuleCommand.RECHARGE_ASK, [RechargeType.TOAD_BLESS, sold.id, this.mainMesg!.price, 0, !!day]);
  }

  sign(day: BlessVO): void {
    const { id, condParm, statue, payMunCsm } = day;
    if (statue === DayState.SIGNED && !this.mainMesg?.isBuy) this.buy(day);
    else if (statue !== DayState.MISSED || MoneyUtil.moneyEnough(MoneyType.diamonds, payMunCsm)) {
      if (this.sendOnce({ id, condParm }, Cmd.BlessGet_S, Cmd.BlessGet_C)) this.#due = this.#dueOn(day);
    }
  }

  private onBlessMain_C(days: BlessMain_C): void {
    this.mainMesg = days;
    this.#showDays();
  }

  private onBlessGet_C({ id, condParm, statue }: BlessGet_C): void {
    const day = this.mainMesg?.vos.find(one => one.id === id && one.condParm === condParm);
    if (day) day.statue = statue;
    this.#showDays();
    showRewards(this.#due);
    this.#due = [];
  }

  #dueOn({ statue, propRew1, propRew2 }: BlessVO): PropsVO[] {
    return [...(statue === DayState.SIGNED ? [] : propRew1), ...(this.mainMesg?.isBuy ? propRew2 : [])];
  }

  private onCheckRecharge({ type }: RechargeSuccess_C): void {
    if (type !== RechargeType.TOAD_BLESS || !this.mainMesg) return;
    this.mainMesg.isBuy = 1;
    this.#showDays();
  }

  #showDays(): void {
    if (this.moduleUI && this.mainMesg) this.moduleUI.dataSource = this.mainMesg;
  }
}
