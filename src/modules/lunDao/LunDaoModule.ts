import { notice1 } from '#core/globals';
import { MoneyType } from '#data/bag/MoneyType';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { ItemConfig } from '#data/items/ItemConfig';
import { BaseModule } from '#modules/base/BaseModule';
import { offerAttempts } from '#modules/contest/contestWindows';
import type { FightResultVO } from '#modules/fight/FightResultVO';
import type {
  LunDaoBuyBianFaCount_C,
  LunDaoBuyBianRefresh_C,
  LunDaoCb_C,
  LunDaoGetGift_C,
  LunDaoMain_C,
  LunDaoPop_C,
} from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { bringUp } from '#ui/layers/bringUp';
import { LayerManager } from '#ui/layers/LayerManager';
import { isSilencedToday } from './invitation';
import { LunDaoConfig } from './LunDaoConfig';
import { LunDaoSubWindowModule } from './LunDaoSubWindowModule';
import { LunDaoEnterPanel } from './view/LunDaoEnterPanel';
import { LunDaoMain } from './view/LunDaoMain';

const TOURNAMENT = FunctionConst.FUNCTION_LUN_DAO;
const Refresh = { FREE: 1, PAID: 2 };
/** Its fights have no limit that the player is told. */
const NO_ROUND_LIMIT = 1;

const config = () => LunDaoConfig.getInstance();

/** The tournament across servers: the window of its five phases, and the invitation to it. */
export class LunDaoModule extends BaseModule<LunDaoMain> {
  tipPanel: LunDaoEnterPanel | undefined;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.LunDaoPop_C, this.onLunDaoPop_C);
    this.addSocketListener(Cmd.LunDaoGetGift_C, this.onLunDaoGetGift_C);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/lunDao.json'];
    this.addOpenWindowIds(TOURNAMENT, FunctionUIConst.UI_LUN_DAO);
  }

  protected override onActive(): void {
    this.moduleUI ??= new LunDaoMain(this);
  }

  protected override onOpen(): void {
    const view = this.moduleUI!;
    this.addSocketListener(Cmd.LunDaoMain_C, this.onLunDaoMain_C);
    this.addSocketListener(Cmd.LunDaoPkInfo_C, view.page4.onShowPkInfo, view.page4);
    this.addSocketListener(Cmd.LunDaoCb_C, this.onLunDaoCb_C);
    this.addSocketListener(Cmd.LunDaoBuyBianFaCount_C, this.onLunDaoBuyBianFaCount_C);
    this.addSocketListener(Cmd.LunDaoBuyBianRefresh_C, this.onLunDaoBuyBianRefresh_C);
    this.addMessageListener(ModuleCommand.OPEN_VICTORY, this.showEndInfo);
    this.addMessageListener(ModuleCommand.ADD_CHAT_INFO, view.chatBar.show, view.chatBar);
    this.addMessageListener(ModuleCommand.LUN_DAO_BUY_COUNT, this.onLunDaoBuyBianFaCount_S);
    view.chatBar.show(LunDaoSubWindowModule.getInstance().newestChat);
    this.keepFresh(this.onLunDaoMain_S);
  }

  onLunDaoPkInfo_S(val: number): void {
    this.askFor({ val }, Cmd.LunDaoPkInfo_S);
  }

  onLunDaoCb_S(): void {
    this.sendOnce({}, Cmd.LunDaoCb_S, Cmd.LunDaoCb_C);
  }

  onLunDaoGetGift_S(): void {
    this.sendOnce({}, Cmd.LunDaoGetGift_S, Cmd.LunDaoGetGift_C);
  }

  /** Free refreshes go first. */
  onLunDaoBuyBianRefresh_S(): void {
    const { msg, nextRefreshPrice: price } = config();
    const isFree = !!msg && msg.bianFaRefreshNum > 0;
    if (!isFree && (price === undefined || !MoneyUtil.moneyEnough(MoneyType.diamonds, price))) return;
    this.payOnce(
      { type: isFree ? Refresh.FREE : Refresh.PAID },
      Cmd.LunDaoBuyBianRefresh_S,
      Cmd.LunDaoBuyBianRefresh_C,
    );
  }

  fight(userId: string): void {
    if ((config().msg?.bianFaNum ?? 0) > 0)
      this.dispatch(ModuleCommand.START_FIGHT, [TOURNAMENT, userId, NO_ROUND_LIMIT]);
    else this.offerFights();
  }

  offerFights(): void {
    const { bianFaNum: held = 0, buyBianFaNum: forSale = 0 } = config().msg ?? {};
    const { pkNumProps, pkNumPrice: price } = config().baseObj;
    const item = ItemConfig.getInstance().getItemByTemplateId(pkNumProps);
    if (forSale > 0) offerAttempts(item, { functionID: TOURNAMENT, price, held, forSale });
    else notice1('刷新次数不足');
  }

  private onLunDaoMain_S(): void {
    this.askFor({}, Cmd.LunDaoMain_S);
  }

  private onLunDaoBuyBianFaCount_S(num: number): void {
    if (!MoneyUtil.moneyEnough(MoneyType.diamonds, config().baseObj.pkNumPrice * num)) return;
    this.sendOnce({ num }, Cmd.LunDaoBuyBianFaCount_S, Cmd.LunDaoBuyBianFaCount_C);
  }

  private onLunDaoMain_C(state: LunDaoMain_C): void {
    config().msg = state;
    this.moduleUI!.showInfo(state);
  }

  private onLunDaoCb_C({ cbCount }: LunDaoCb_C): void {
    this.#change({ cbCount });
  }

  private onLunDaoGetGift_C({ getList, reward }: LunDaoGetGift_C): void {
    this.#change({ getList });
    if (reward.length) this.dispatch(ModuleCommand.OPEN_CONGRATULATE_GET, [reward]);
  }

  private onLunDaoBuyBianFaCount_C({ bianFaNum, buyBianFaNum }: LunDaoBuyBianFaCount_C): void {
    this.#change({ bianFaNum, buyBianFaNum });
    this.dispatch(ModuleCommand.CLOSE_USE_PANEL);
  }

  private onLunDaoBuyBianRefresh_C({ type, buyRefreshNum, list }: LunDaoBuyBianRefresh_C): void {
    this.#change({ buyRefreshNum, list });
    // The reply does not say how many free ones are left.
    if (type === Refresh.FREE) this.onLunDaoMain_S();
  }

  private onLunDaoPop_C(invitation: LunDaoPop_C): void {
    if (isSilencedToday()) return;
    bringUp((this.tipPanel ??= new LunDaoEnterPanel())).showInfo(invitation);
  }

  private showEndInfo(result: FightResultVO): void {
    if (result.functionId !== TOURNAMENT) return;
    this.moduleUI!.endInfo.showInfo(result);
    this.onLunDaoMain_S();
  }

  #change(fields: Partial<LunDaoMain_C>): void {
    const { msg } = config();
    if (!msg) return;
    Object.assign(msg, fields);
    if (this.isPop) this.moduleUI!.refreshPage(msg);
  }
}
