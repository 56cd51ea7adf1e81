import { openBuyDialog } from '#data/bag/buyGoods';
import { Shortfall } from '#data/bag/Shortfall';
import { ItemConfig } from '#data/items/ItemConfig';
import { ItemSource } from '#data/items/ItemSource';
import { PrivilegeCardConfig } from '#data/offers/PrivilegeCardConfig';
import type {
  HuntingAddNum_C,
  HuntingGet_C,
  HuntingMain_C,
  HuntingResult_C,
  MallBuyNum_C,
  PrivilegeCardGet_C,
  PrivilegeCardMain_C,
  RechargeSuccess_C,
} from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { Cmd } from '#tables/Cmd';
import { RechargeType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import { showRewards } from '../common/showRewards';
import { ReportManager } from '../report/ReportManager';
import { HuntConfig } from './HuntConfig';
import { HuntGameModule } from './HuntGameModule';
import { HuntClearReplace } from './view/game/HuntClearReplace';
import { HuntResult } from './view/game/HuntResult';
import { HuntPanel } from './view/HuntPanel';
import { HuntTqPanel } from './view/HuntTqPanel';

const FUNCTION = FunctionConst.FUNCTION_HUNTING;

/** The hunt's tab: attempts, the result of a game, the record that a sweep pays again, and the card. */
export class HuntModule extends BaseModule<HuntPanel> {
  /** The treasure shop is to open with the next state. */
  leadsToShop = false;
  readonly #config = HuntConfig.getInstance();
  #result: HuntResult | undefined;
  #replace: HuntClearReplace | undefined;
  #card: HuntTqPanel | undefined;

  /** What is paid for or claimed may be confirmed when the tab has gone. */
  protected override initListeners(): void {
    this.addSocketListener(Cmd.HuntingResult_C, this.onHuntingResult_C);
    this.addSocketListener(Cmd.HuntingChallenge_C, this.#closeResult);
    this.addSocketListener(Cmd.HuntingGet_C, this.#closeResult);
    this.addSocketListener(Cmd.PrivilegeCardGet_C, this.onPrivilegeCardGet_C);
    this.addMessageListener(ModuleCommand.RECHARGE_SUCCESS, this.#onPurchase);
  }

  protected override onInit(): void {
    this.UIResUrls = ['proto/Hunting.proto', 'res/ui/huntAnim.json'];
  }

  protected override onActive(): void {
    this.moduleUI ??= new HuntPanel(this);
    HuntGameModule.getInstance();
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.HuntingMain_C, this.onHuntingMain_C);
    this.addSocketListener(Cmd.HuntingGet_C, this.onHuntingGet_C);
    this.addSocketListener(Cmd.HuntingUpdateClear_C, this.onHuntingUpdateClear_C);
    this.addSocketListener(Cmd.HuntingAddNum_C, this.onHuntingAddNum_C);
    this.addSocketListener(Cmd.MallBuyNum_C, this.onMallBuyNum_C);
    this.addSocketListener(Cmd.PrivilegeCardMain_C, this.onPrivilegeCardMain_C);
    this.addMessageListener(ModuleCommand.HUNT_USE_ITEM, this.onAddCount);
    this.keepFresh(this.#askState);
    ReportManager.event('jianghu_shoulie_copy_display', {});
  }

  challenge(): void {
    if (this.#canPay()) this.playAgain();
    ReportManager.event('jianghu_shoulie_copy_tiaozhan', {});
  }

  sweep(): void {
    if (this.#canPay()) this.sendOnce(this.#ground, Cmd.HuntingClear_S, Cmd.HuntingResult_C);
    ReportManager.event('jianghu_shoulie_copy_saodang', {});
  }

  playAgain(): void {
    // The game that was asked for has yet to come up.
    if (HuntGameModule.getInstance().isLoading) return;
    this.sendOnce(this.#ground, Cmd.HuntingChallenge_S, Cmd.HuntingChallenge_C);
  }

  claim(): void {
    this.sendOnce({}, Cmd.HuntingGet_S, Cmd.HuntingGet_C);
  }

  /** Gives up the rewards that are not claimed. */
  leaveGame(): void {
    this.#closeResult();
    HuntGameModule.getInstance().close();
  }

  replaceRecord(): void {
    this.sendOnce({}, Cmd.HuntingUpdateClear_S, Cmd.HuntingUpdateClear_C);
  }

  /** Lets the player choose how many of the items to use that add an attempt. */
  offerAttempts(): void {
    const { addNum } = this.#config.base;
    const item = addNum && ItemConfig.getInstance().itemVO(addNum);
    if (!item) return;
    const para = ItemConfig.getNumByTempId(addNum);
    openBuyDialog(Object.assign(item, { needNum: 1, para, functionID: FUNCTION, fromType: ItemSource.USE, price: 0 }));
  }

  onAddCount(num: number): void {
    this.sendOnce({ num }, Cmd.HuntingAddNum_S, Cmd.HuntingAddNum_C);
  }

  showTq(): void {
    (this.#card ??= new HuntTqPanel()).popUp();
  }

  private onHuntingMain_C(state: HuntingMain_C): void {
    this.#config.mainMesg = state;
    this.#change({ props: this.#config.sortItems(state.props) });
    if (this.leadsToShop) this.moduleUI!.showMiBao();
    this.leadsToShop = false;
  }

  /** A sweep's result counts no prey. */
  private onHuntingResult_C(result: HuntingResult_C): void {
    const { propsNum, escape: escaped, get } = result;
    const isGame = escaped.length + get.length > 0;
    const count = this.#config.mainMesg?.count ?? 0;
    result.props = this.#config.sortItems(result.props);
    this.#config.resultMesg = isGame ? result : undefined;
    this.#change({ propsNum, count: isGame ? count : Math.max(count - 1, 0) });
    if (!isGame) showRewards(result.props);
    else if (this.isPop) this.#showResult(result);
    else HuntGameModule.getInstance().regain(() => this.#showResult(result));
  }

  private onHuntingGet_C({ barrierId, count, propsNum }: HuntingGet_C): void {
    const { mainMesg, resultMesg } = this.#config;
    if (barrierId !== mainMesg?.barrierId) this.#change({ canClear: 0, props: [] });
    else if (resultMesg && !mainMesg.canClear) this.#change({ canClear: 1, props: resultMesg.props });
    else if (resultMesg) {
      LayerManager.subPanel
        .addChild((this.#replace ??= new HuntClearReplace(this)))
        .setDataSource(mainMesg.props, resultMesg.props);
    }
    this.#change({ barrierId, count, propsNum });
  }

  private onHuntingUpdateClear_C(): void {
    const { resultMesg } = this.#config;
    if (resultMesg) this.#change({ props: resultMesg.props });
    this.#replace?.close();
  }

  private onHuntingAddNum_C({ propsNum }: HuntingAddNum_C): void {
    this.#change({ propsNum });
    this.dispatch(ModuleCommand.CLOSE_USE_PANEL);
  }

  private onMallBuyNum_C({ functionId, num }: MallBuyNum_C): void {
    if (functionId === FUNCTION) this.#change({ propsNum: (this.#config.mainMesg?.propsNum ?? 0) + num });
  }

  private onPrivilegeCardMain_C(cards: PrivilegeCardMain_C): void {
    this.#card?.showCards(cards);
  }

  private onPrivilegeCardGet_C({ vo }: PrivilegeCardGet_C): void {
    if (vo?.type !== this.#config.cardType) return;
    this.#card?.showInfo(vo);
    showRewards(vo.daylyAward);
  }

  /** The card brings further attempts, which only the server can count. */
  #onPurchase({ type, typeId }: RechargeSuccess_C): void {
    const { cardId, cardType } = this.#config;
    if (type !== RechargeType.PRIVILEGE_CARD || typeId !== cardId) return;
    this.#change({ buyTq: 1 });
    this.#card?.showBought();
    if (this.isPop) this.#askState();
    showRewards(PrivilegeCardConfig.getInstance().cardDic.get(cardType)?.openRew);
  }

  get #ground(): { barrierId: number } {
    return { barrierId: this.#config.mainMesg?.barrierId ?? 0 };
  }

  /** Only diamonds that were bought will do. */
  #canPay(): boolean {
    const { mainMesg } = this.#config;
    if (!mainMesg) return false;
    const canPay = ItemConfig.getNumByTempId(ClientConst.DIAMOND) >= this.#config.attemptsOf(mainMesg).price;
    if (!canPay) Shortfall.showSource(ClientConst.DIAMOND);
    return canPay;
  }

  #showResult(result: HuntingResult_C): void {
    LayerManager.subPanel.addChild((this.#result ??= new HuntResult(this))).dataSource = result;
  }

  #closeResult(): void {
    this.#result?.removeSelf();
  }

  #askState(): void {
    this.askFor({}, Cmd.HuntingMain_S);
  }

  #change(fields: Partial<HuntingMain_C>): void {
    const { mainMesg } = this.#config;
    if (mainMesg) this.moduleUI?.showInfo(Object.assign(mainMesg, fields));
  }
}
