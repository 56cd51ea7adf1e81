import { BaseModule } from '#modules/base/BaseModule';
import { showRewards } from '#modules/common/showRewards';
import type {
  HolidayExchange_C,
  HolidayGetExchange_C,
  HolidayNumRewardGet_C,
  HolidayRaffle_C,
  HolidayRaffleMain_C,
} from '#proto';
import { Cmd } from '#tables/Cmd';
import { ModuleCommand } from '#tables/ModuleCommand';
import { TabFrame2 } from '#ui/frames/TabFrame2';
import { SideWindow } from '#ui/layers/SideWindow';
import { noteDraw } from '#ui/raffle/raffleRules';
import { LotteryExchangePanel } from './view/LotteryExchangePanel';
import { LotteryPanel } from './view/LotteryPanel';

const DONE = 1;

/** The holiday raffle, and the shop in which the points of its draws are spent. */
export class HolidayRaffleModule extends BaseModule<LotteryPanel> {
  /** The raffle as the server told it last, with what it has confirmed since. */
  msg: HolidayRaffleMain_C | undefined;
  readonly shopFrame = new SideWindow(
    () => new TabFrame2({ titleSkin: 'lottery/title2.png', panelView: new LotteryExchangePanel() }),
  );
  #shop: HolidayExchange_C | undefined;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.HolidayRaffle_C, this.onHolidayRaffle_C);
    this.addSocketListener(Cmd.HolidayNumRewardGet_C, this.onHolidayNumRewardGet_C);
    this.addSocketListener(Cmd.HolidayGetExchange_C, this.onHolidayGetExchange_C);
  }

  protected override onInit(): void {
    this.disposeOnClose = false;
    this.UIResUrls = ['res/ui/lottery.json', 'proto/HolidayLottery.proto'];
  }

  protected override onActive(): void {
    this.moduleUI ??= new LotteryPanel(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.HolidayRaffleMain_C, this.onHolidayRaffleMain_C);
    this.addSocketListener(Cmd.HolidayExchange_C, this.onHolidayExchange_C);
    this.addMessageListener(ModuleCommand.OPEN_LOTTERY_EXCHANGE, this.onHolidayExchange_S);
    this.addMessageListener(ModuleCommand.LOTTERY_EXCHANGE_EVENT, this.onHolidayGetExchange_S);
    // Tickets are bought where the window of their source offers them, and come in packs that are paid for meanwhile.
    this.addSocketListener(Cmd.MallBuy_C, this.onHolidayRaffleMain_S);
    this.addMessageListener(ModuleCommand.RECHARGE_SUCCESS, this.onHolidayRaffleMain_S);
    this.keepFresh(this.onHolidayRaffleMain_S);
  }

  protected override onClose(): void {
    this.shopFrame.close();
  }

  onHolidayRaffleMain_S(): void {
    this.askFor({}, Cmd.HolidayRaffleMain_S);
  }

  onHolidayRaffle_S(num: number): boolean {
    return this.sendOnce({ num }, Cmd.HolidayRaffle_S, Cmd.HolidayRaffle_C);
  }

  onHolidayNumRewardGet_S(num: number): void {
    this.sendOnceEach({ num }, Cmd.HolidayNumRewardGet_S, Cmd.HolidayNumRewardGet_C);
  }

  private onHolidayExchange_S(): void {
    this.askFor({}, Cmd.HolidayExchange_S, this.shopFrame);
  }

  private onHolidayGetExchange_S(goodID: number, num: number): void {
    this.sendOnce({ goodID, num }, Cmd.HolidayGetExchange_S, Cmd.HolidayGetExchange_C);
  }

  private onHolidayRaffleMain_C(msg: HolidayRaffleMain_C): void {
    this.msg = msg;
    if (!this.moduleUI!.desk.lock.isRunning) this.#redraw();
  }

  /** But for the points, the page keeps still until the frame has stopped. */
  private onHolidayRaffle_C(draw: HolidayRaffle_C): void {
    if (this.msg) noteDraw(this.msg, draw);
    this.#notePoints(draw.integral);
    this.moduleUI!.playDraw(draw.gridId, () => {
      showRewards(draw.reward);
      this.#redraw();
    });
  }

  private onHolidayNumRewardGet_C({ reward, rewardVO }: HolidayNumRewardGet_C): void {
    showRewards(reward);
    if (this.msg) this.msg.rewardVO = rewardVO;
    this.#redraw();
    // It may have been tickets, of which the reply says nothing.
    this.onHolidayRaffleMain_S();
  }

  private onHolidayExchange_C(shop: HolidayExchange_C): void {
    this.#shop = shop;
    this.shopFrame.open().panelView.showInfo(shop);
  }

  private onHolidayGetExchange_C({ goodID, status, score, count, num }: HolidayGetExchange_C): void {
    this.#notePoints(score);
    this.onHolidayRaffleMain_S();
    if (status !== DONE || !this.#shop) return;
    const bought = this.#shop.exchangeList.filter(goods => goods.goodID === goodID);
    for (const goods of bought) goods.count = count;
    this.shopFrame.made!.panelView.showInfo(this.#shop);
    const reward = bought.at(-1)?.reward;
    showRewards(reward && [{ templateId: reward.templateId, count: reward.count * num }]);
  }

  #notePoints(points: number): void {
    if (this.msg) this.msg.integral = points;
    this.moduleUI!.rfreshPoint(points);
  }

  #redraw(): void {
    if (this.msg) this.moduleUI!.showInfo(this.msg);
  }
}
