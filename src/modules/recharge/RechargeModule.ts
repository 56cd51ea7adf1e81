import { catalogText, notice1 } from '#core/globals';
import { Connection } from '#core/net/Connection';
import { refuseSecond } from '#core/Singleton';
import { TimerManager } from '#core/schedule/TimerManager';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import { openById } from '#data/openById';
import { clock, DOUBLE_TAP_MS } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { tellPagePaid } from '#platform/pageHooks';
import type { RechargeArgs_C, RechargeArgs_S, RechargeList_C, RechargeRefresh_C, RechargeSuccess_C } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { Cmd } from '#tables/Cmd';
import { RechargeType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedID } from '#tables/RedID';
import { LayerManager } from '#ui/layers/LayerManager';
import { Question } from '#ui/messages/Question';
import { SingleAlert } from '#ui/messages/SingleAlert';
import { BaseModule } from '../base/BaseModule';
import type { TabLabelVO } from '../base/TabLabelVO';
import { ReportManager } from '../report/ReportManager';
import { payOrder } from './payOrder';
import { QQPayment } from './QQPayment';
import { RechargeConfig } from './RechargeConfig';
import { tracePayment } from './tracePayment';
import { RechargeView } from './view/RechargeView';
import { heldVouchers, needsVouchers, vouchersFor } from './vouchers';

const { UI_RECHARGE, UI_RECHARGE_BUYTOKENS } = FunctionUIConst;
const { FILL, DAIBI } = RechargeType;

const Texts = { payWithVouchers: 8000133, noDiamonds: 8000097, topUp: 8040205 };
const ABOVE_ALERTS = 2000;
const TOAST_MS = 1000;

function itemsOf(tempId: number, count: number | undefined): ItemVO[] {
  const item = ItemConfig.getInstance().itemVO(tempId);
  return item ? [Object.assign(item, { num: count ?? item.num })] : [];
}

/**
 * Sells whatever costs money, for every feature: they raise `RECHARGE_ASK` and hear `RECHARGE_SUCCESS`. Its own window
 * sells diamonds and vouchers.
 */
export class RechargeModule extends BaseModule<RechargeView> {
  /** What the window lists, while it is open. */
  #products: RechargeList_C | undefined;
  #lastOrder = { offer: '', time: 0 };
  /** What he is known to have paid in all. */
  #totalRmb = 0;
  readonly #voucherQuestion = new Question('onlyYes');
  /** The same where the player has seen no price. It cannot be silenced. */
  readonly #priceQuestion = new SingleAlert();
  readonly #noVouchers = new SingleAlert();
  readonly #noDiamonds = new SingleAlert();
  readonly #qq = new QQPayment();

  constructor() {
    super();
    refuseSecond(RechargeModule, '只允许实例化一次');
  }

  protected override initListeners(): void {
    this.addMessageListener(ModuleCommand.RECHARGE_ASK, this.onRechargeArgs_S);
    this.addMessageListener(ModuleCommand.OPEN_RECHARGE_TIPS, this.openRechargeTips);
    this.addMessageListener(ModuleCommand.Login_Enter_Scene, this.#onEntrance);
    this.addSocketListener(Cmd.RechargeArgs_C, this.jumpToRechargeWebSite);
    this.addSocketListener(Cmd.RechargeSuccess_C, this.onRechargeSuccess_C);
    this.addSocketListener(Cmd.RechargeRefresh_C, this.onRechargeRefresh_C);
    this.addSocketListener(Cmd.QQMiniPayInfo_C, this.#qq.onQQMiniRecharge_C, this.#qq);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/recharge.json', 'proto/Recharge.proto'];
    const funcId = FunctionConst.FUNCTION_RECHARGE;
    const tabs: TabLabelVO[] = [
      { uiId: UI_RECHARGE, funcId, index: 1, label: '元宝', labelSkin: 'recharge/tab1.png', redId: RedID.v26 },
      { uiId: UI_RECHARGE_BUYTOKENS, funcId, index: 2, label: '代金券', labelSkin: 'recharge/tab2.png' },
    ];
    this.tabLabelDatas = needsVouchers() ? tabs : tabs.slice(0, 1);
    this.tabLabelDatas[0]!.isSelect = true;
    this.addOpenWindowIds(UI_RECHARGE_BUYTOKENS);
  }

  protected override onActive(): void {
    this.moduleUI ??= new RechargeView();
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.RechargeList_C, this.onRechargeList_C);
    this.addMessageListener(ModuleCommand.CONTENTS_OLD, this.#askProducts);
  }

  protected override onClose(): void {
    this.#products = undefined;
  }

  protected override onChangeUI({ index }: TabLabelVO): void {
    if (!this.moduleUI) return void this.show();
    this.moduleUI.imgTitle.skin = `recharge/img_title${index}.png`;
    this.#askProducts();
  }

  /** Vouchers pay where the player has enough of them, one for each yuan of the price. */
  private onRechargeArgs_S(type: number, typeId: number, price: number, parameter = 0, isPriceHidden = false): void {
    const purchase = { type, typeId, parameter };
    const take = () => this.onRequestRecharge(purchase, Cmd.RechargeSuccess_C);
    if (price <= 0) take();
    else if (type === DAIBI) this.onRequestRecharge(purchase);
    else if (heldVouchers() >= price) this.#askForVouchers(type, price, take, isPriceHidden);
    else if (needsVouchers()) this.#offerVouchers();
    else this.onRequestRecharge(purchase);
  }

  /** Only what needs no money is answered by its success. While an order is awaited, a success is an earlier one's. */
  private onRequestRecharge(purchase: RechargeArgs_S, ...otherReplies: number[]): void {
    const replies = [Cmd.RechargeArgs_C, Cmd.QQMiniPayInfo_C, ...otherReplies] as const;
    const offer = JSON.stringify(purchase);
    const isSecondTap = offer === this.#lastOrder.offer && clock.steady() - this.#lastOrder.time < DOUBLE_TAP_MS;
    if (isSecondTap || !this.sendOnce(purchase, Cmd.RechargeArgs_S, ...replies)) return;
    this.#lastOrder = { offer, time: clock.steady() };
    tracePayment('请求后端支付：', purchase);
    if (!GameGlobal.swan?.showLoading) return;
    GameGlobal.swan.showLoading({ title: '加载中' });
    TimerManager.setTimeout(this.#hideToast, this, TOAST_MS);
  }

  private jumpToRechargeWebSite({ vo }: RechargeArgs_C): void {
    payOrder(vo);
  }

  /** A login tells of what was paid while the link was lost: it is in the total. Otherwise he may still be paying. */
  #onEntrance(): void {
    const { totalRmb } = GameData.roleVO;
    if (totalRmb > this.#totalRmb) Connection.getInstance().endPayment();
    this.#totalRmb = totalRmb;
  }

  private onRechargeSuccess_C(purchase: RechargeSuccess_C): void {
    const { roleVO } = GameData;
    this.#totalRmb = purchase.totalRmb;
    Object.assign(roleVO, { hadRecharge: true, totalRmb: purchase.totalRmb, rmb: roleVO.rmb + purchase.money });
    this.dispatch(ModuleCommand.RECHARGE_SUCCESS, purchase);
    ReportManager.getInstance().wqPayReport(purchase, RechargeConfig.getInstance().productName(purchase.typeId));
    tellPagePaid();
    const rewards = this.#rewardsOf(purchase);
    if (rewards.length) this.dispatch(ModuleCommand.OPEN_CONGRATULATE_GET, [rewards]);
  }

  private openRechargeTips(): void {
    if (GlobalFlags.wxiosHide) return void notice1(catalogText(Texts.noDiamonds));
    const alert = this.#noDiamonds.show(catalogText(Texts.topUp), { caller: this, yesHandler: this.#showVouchers });
    if (!alert) return;
    // Alerts are used again.
    const { zOrder } = alert;
    alert.zOrder = ABOVE_ALERTS;
    alert.once('leave', this, () => Object.assign(alert, { zOrder }));
  }

  private onRechargeList_C(products: RechargeList_C): void {
    this.#products = products;
    this.moduleUI!.dataSource = products;
  }

  private onRechargeRefresh_C({ rechargeType, vo }: RechargeRefresh_C): void {
    const products = this.#products;
    if (!products) return;
    const isListed = vo && rechargeType === products.rechargeType;
    if (isListed) products.vos = products.vos.map(product => (product.id === vo.id ? vo : product));
    this.moduleUI!.dataSource = products;
  }

  #askProducts(): void {
    const rechargeType = this.openTarget?.uiId === UI_RECHARGE ? FILL : DAIBI;
    this.askFor({ rechargeType }, Cmd.RechargeList_S);
  }

  #askForVouchers(type: number, price: number, request: () => void, isPriceHidden: boolean): void {
    const typeName = RechargeConfig.getInstance().rechargeTypeName.get(type) ?? '';
    const text = catalogText(Texts.payWithVouchers, price, typeName);
    this.#voucherQuestion.withdraw();
    this.#priceQuestion.close();
    if (isPriceHidden) this.#priceQuestion.show(text, { yesHandler: request });
    else this.#voucherQuestion.ask(text, request, { checkSelected: true });
  }

  #offerVouchers(): void {
    const text = '请先购买代金券，代金券可用于购买游戏内付费礼包';
    this.#noVouchers.show(text, { caller: this, yesHandler: this.#showVouchers });
  }

  /** Where none are sold, the diamonds show. */
  #showVouchers(): void {
    openById(UI_RECHARGE_BUYTOKENS);
  }

  #hideToast(): void {
    GameGlobal.swan?.hideLoading?.({});
  }

  /** Other features show what they have sold themselves. */
  #rewardsOf({ type, typeId, money, xy }: RechargeSuccess_C): ItemVO[] {
    const diamonds = xy > 0 ? itemsOf(ClientConst.DIAMOND, xy) : [];
    if (type !== DAIBI) return type === FILL ? diamonds : [];
    const count = GameParams.farLand ? this.#products?.vos.find(({ id }) => id === typeId)?.gold : vouchersFor(money);
    return [...itemsOf(ClientConst.token, count), ...diamonds];
  }
}
