import { MallConfig } from '#data/bag/MallConfig';
import { TaskConfig } from '#data/progress/TaskConfig';
import { BaseModule } from '#modules/base/BaseModule';
import { showRewards } from '#modules/common/showRewards';
import type {
  MallBuy_C,
  MallLabel_C,
  OpenCeremonyGet_C,
  OpenCeremonyMain_C,
  OpenCeremonyPackFree_C,
  OpenCeremonyPackMain_C,
  OpenCeremonyPackVO,
  OpenCeremonyTaskGet_C,
  OpenCeremonyTaskMain_C,
  RechargeSuccess_C,
} from '#proto';
import { Cmd } from '#tables/Cmd';
import { RechargeType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { TabFrame2 } from '#ui/frames/TabFrame2';
import { LayerManager } from '#ui/layers/LayerManager';
import { type ExchangeRow, exchangeRows, Page, State } from './kfsdRules';
import { KfsdExchangeView } from './view/KfsdExchangeView';
import { KfsdPanel } from './view/KfsdPanel';

/** The celebration of a new server: tasks bring points, which fill a track and buy goods. */
export class KfsdModule extends BaseModule<KfsdPanel> {
  frame: TabFrame2<KfsdExchangeView> | undefined;
  /** What the server told last, with what it has confirmed since. */
  #upMsg: OpenCeremonyMain_C | undefined;
  #giftMsg: OpenCeremonyPackMain_C | undefined;
  #exchangeMsg: MallLabel_C | undefined;
  #page: number = Page.TASKS;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.OpenCeremonyTaskGet_C, this.onClaimed);
    this.addSocketListener(Cmd.OpenCeremonyGet_C, this.onClaimed);
    this.addSocketListener(Cmd.OpenCeremonyPackFree_C, this.onOpenCeremonyPackFree_C);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['proto/MallBuf.proto', 'proto/OpenCeremony.proto', 'res/ui/kfsd.json'];
    this.addOpenWindowIds(FunctionConst.FUNCTION_KFSD, FunctionUIConst.UI_KFSD_DH);
  }

  protected override onActive(): void {
    this.moduleUI ??= new KfsdPanel(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.OpenCeremonyMain_C, this.onOpenCeremonyMain_C);
    this.addSocketListener(Cmd.OpenCeremonyTaskMain_C, this.onOpenCeremonyTaskMain_C);
    this.addSocketListener(Cmd.OpenCeremonyPackMain_C, this.onOpenCeremonyPackMain_C);
    this.addSocketListener(Cmd.MallLabel_C, this.onMallLabel_C);
    this.addSocketListener(Cmd.MallBuy_C, this.onMallBuy_C);
    this.addMessageListener(ModuleCommand.RECHARGE_SUCCESS, this.onRechargeSuccess);
    this.addMessageListener(ModuleCommand.CONTENTS_OLD, this.askAgain);
    this.onOpenCeremonyMain_S();
  }

  protected override onClose(): void {
    this.#upMsg = undefined;
    this.frame?.removeSelf();
  }

  askPage(page: number): void {
    this.#page = page;
    if (page === Page.EXCHANGE) this.askFor({ label: MallConfig.KFSD, type: 0 }, Cmd.MallLabel_S);
    else this.askFor({}, page === Page.TASKS ? Cmd.OpenCeremonyTaskMain_S : Cmd.OpenCeremonyPackMain_S);
  }

  onOpenCeremonyMain_S(): void {
    this.askFor({}, Cmd.OpenCeremonyMain_S);
  }

  onOpenCeremonyTaskGet_S(id: number): void {
    this.sendOnceEach({ id }, Cmd.OpenCeremonyTaskGet_S, Cmd.OpenCeremonyTaskGet_C);
  }

  onOpenCeremonyGet_S(score: number): void {
    this.sendOnceEach({ score }, Cmd.OpenCeremonyGet_S, Cmd.OpenCeremonyGet_C);
  }

  onMallBuy_S(id: number, num = 1): void {
    this.sendOnce({ id, num, autoUse: 0 }, Cmd.MallBuy_S, Cmd.MallBuy_C);
  }

  takePack({ id, rmb }: OpenCeremonyPackVO): void {
    if (rmb > 0) this.dispatch(ModuleCommand.RECHARGE_ASK, [RechargeType.KFSD, id, rmb]);
    else this.sendOnce({ id }, Cmd.OpenCeremonyPackFree_S, Cmd.OpenCeremonyPackFree_C);
  }

  goToTask(missionId: number): void {
    this.dispatch(ModuleCommand.CLOSE_WINDOW_BY_ID, FunctionUIConst.UI_KFSD_DH);
    TaskConfig.getInstance().clickTaskHandle(missionId);
  }

  /** Asks how many of some goods. */
  showExchange(row: ExchangeRow): void {
    this.frame ??= new TabFrame2({ titleSkin: 'kfsd/title.png', panelView: new KfsdExchangeView(this) });
    LayerManager.subPanel.addChild(this.frame).panelView.showInfo(row);
  }

  private askAgain(): void {
    this.onOpenCeremonyMain_S();
    this.askPage(this.#page);
  }

  private onOpenCeremonyMain_C(state: OpenCeremonyMain_C): void {
    this.#upMsg = state;
    this.moduleUI!.showUpInfo(state);
    this.#showGoods();
  }

  private onOpenCeremonyTaskMain_C(tasks: OpenCeremonyTaskMain_C): void {
    this.moduleUI!.showTaskInfo(tasks);
  }

  /** What has changed by it, the server tells unasked. */
  private onClaimed({ reward }: OpenCeremonyTaskGet_C | OpenCeremonyGet_C): void {
    showRewards(reward);
  }

  private onOpenCeremonyPackMain_C(packs: OpenCeremonyPackMain_C): void {
    this.#giftMsg = packs;
    this.moduleUI!.showGiftInfo(packs);
  }

  private onOpenCeremonyPackFree_C({ id, reward }: OpenCeremonyPackFree_C): void {
    showRewards(reward);
    const pack = this.#giftMsg?.packs.find(one => one.id === id);
    if (!pack) return;
    Object.assign(pack, { state: State.TAKEN, num: `${Number(pack.num) + 1}` });
    this.moduleUI!.showGiftInfo(this.#giftMsg!);
  }

  private onMallLabel_C(goods: MallLabel_C): void {
    if (goods.label !== MallConfig.KFSD) return;
    this.#exchangeMsg = goods;
    this.#showGoods();
  }

  /** `ShopModule` shows what was bought, as for every shop. */
  private onMallBuy_C({ id, buyNum }: MallBuy_C): void {
    const goods = this.#exchangeMsg?.goods.find(one => one.id === id);
    if (!goods) return;
    goods.buyNum = buyNum;
    this.frame?.removeSelf();
    this.#showGoods();
    this.onOpenCeremonyMain_S();
  }

  private onRechargeSuccess({ type, typeId }: RechargeSuccess_C): void {
    if (type !== RechargeType.KFSD) return;
    this.askPage(this.#page);
    if (this.#page === Page.PACKS) showRewards(this.#giftMsg?.packs.find(({ id }) => id === typeId)?.reward);
  }

  /** It takes both the goods and the points, whichever come first. */
  #showGoods(): void {
    if (!this.#upMsg || !this.#exchangeMsg) return;
    this.moduleUI!._list2.array = exchangeRows(this.#exchangeMsg.goods, this.#upMsg.score);
  }
}
