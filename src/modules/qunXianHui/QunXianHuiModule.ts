import { notice1 } from '#core/globals';
import { MallConfig } from '#data/bag/MallConfig';
import { MoneyType } from '#data/bag/MoneyType';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { GameData } from '#data/GameData';
import type { RankReward } from '#data/progress/QunXianHuiConfig';
import { QunXianHuiConfig } from '#data/progress/QunXianHuiConfig';
import { BaseModule } from '#modules/base/BaseModule';
import type { LentRanking } from '#modules/common/RankingRecord';
import { RankType } from '#modules/common/RankingRecord';
import { PersonRankFrame } from '#modules/common/view/PersonRankFrame';
import { offerAttempts } from '#modules/contest/contestWindows';
import { ReportManager } from '#modules/report/ReportManager';
import type {
  MallBuyNum_C,
  QxhLogList_C,
  QxhMain_C,
  QxhRankingVO,
  QxhRankList_C,
  QxhRefresh_C,
  QxhRefreshList_C,
  QxhRefreshNum_C,
  QxhRewardGet_C,
  QxhSweep_C,
} from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { bringUp } from '#ui/layers/bringUp';
import { LayerManager } from '#ui/layers/LayerManager';
import { byRanking, ladderBase, ladderTicket, PLAYER, sweepResult } from './ladderRules';
import { QunXianHui } from './view/QunXianHui';

const LADDER = FunctionConst.FUNCTION_QUNXIANHUI;
const PODIUM_LIST = 1;

/** The heroes' ladder, on which a win takes the loser's place. It also lends its ranking window to other features. */
export class QunXianHuiModule extends BaseModule<QunXianHui> {
  #rankFrame: PersonRankFrame | undefined;
  #currSweepRankVO: QxhRankingVO | undefined;

  /** The ladder as the server told it last, with what has changed since. */
  get mainMesg(): QxhMain_C | undefined {
    return QunXianHuiConfig.mainMesg;
  }

  get rankFrame(): PersonRankFrame {
    return (this.#rankFrame ??= new PersonRankFrame());
  }

  protected override initListeners(): void {
    this.addSocketListener(Cmd.QxhMain_C, this.onQxhMain_C);
    this.addSocketListener(Cmd.QxhSweep_C, this.onQxhSweep_C);
    this.addSocketListener(Cmd.QxhRewardGet_C, this.onQxhRewardGet_C);
    this.addSocketListener(Cmd.QxhRankList_C, this.onQxhRankList_C);
    this.addMessageListener(ModuleCommand.Persion_Rank, this.#showRanking);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/qunXianHui.json', 'res/ui/shop.json', 'proto/QunXianHui.proto', 'proto/MallBuf.proto'];
    this.addOpenWindowIds(FunctionUIConst.UI_QunXianHuiMain, LADDER);
  }

  protected override onActive(): void {
    this.moduleUI ??= new QunXianHui(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.QxhRefresh_C, this.onQxhRefresh_C);
    this.addSocketListener(Cmd.QxhRefreshList_C, this.onQxhRefreshList_C);
    this.addSocketListener(Cmd.QxhRefreshNum_C, this.onQxhRefreshNum_C);
    this.addSocketListener(Cmd.QxhLogList_C, this.onQxhLogList_C);
    this.addSocketListener(Cmd.MallBuyNum_C, this.onMallBuyNum_C);
    this.keepFresh(this.askState);
  }

  protected override onClose(): void {
    this.sendSocketMessage({}, Cmd.QxhClose_S);
  }

  challenge({ ranking }: QxhRankingVO): void {
    if (this.#tickets > 0) this.dispatch(ModuleCommand.START_FIGHT, [LADDER, ranking, ladderBase().condition]);
    else this.onBuyEnemy();
  }

  /** Sweeps as often as the tickets allow. */
  sweep(entry: QxhRankingVO, times: number): void {
    const num = Math.min(times, this.#tickets);
    if (num <= 0) this.onBuyEnemy();
    else if (this.sendOnce({ ranking: entry.ranking, num }, Cmd.QxhSweep_S, Cmd.QxhSweep_C))
      this.#currSweepRankVO = entry;
  }

  onBuyEnemy(): void {
    if (!this.mainMesg) return;
    const { num = 0, price = 0 } = MallConfig.getInstance().buyNumCfg.get(LADDER) ?? {};
    const forSale = num - this.mainMesg.buyNum;
    if (forSale > 0) offerAttempts(ladderTicket(), { functionID: LADDER, price, held: this.#tickets, forSale });
    else notice1(`${ladderTicket().name}今日购买次数已达上限`);
  }

  refreshRivals(): void {
    // Before the first state it shows no price.
    if (!this.moduleUI!.dataSource) return;
    if (!MoneyUtil.moneyEnough(MoneyType.diamonds, ladderBase().refreshPrice)) return;
    this.payOnce({}, Cmd.QxhRefresh_S, Cmd.QxhRefresh_C);
  }

  claim({ id }: RankReward): void {
    this.sendOnceEach({ id }, Cmd.QxhRewardGet_S, Cmd.QxhRewardGet_C);
  }

  askForLog(): void {
    this.askFor({}, Cmd.QxhLogList_S, this.moduleUI!.log);
  }

  onOpenRank(): void {
    bringUp(this.rankFrame);
    this.askFor({}, Cmd.QxhRankList_S, this.rankFrame);
  }

  get #tickets(): number {
    return this.mainMesg?.num ?? 0;
  }

  askState(): void {
    this.askFor({}, Cmd.QxhMain_S);
  }

  private onQxhMain_C(state: QxhMain_C): void {
    QunXianHuiConfig.mainMesg = state;
    if (!this.isPop) return;
    this.moduleUI!.expectTicket(state.remainTime);
    this.#change({});
    ReportManager.event('lunjian_qunxiahui_pvp_display', { qunxiahui_current_rank: QunXianHuiConfig.myRank });
  }

  private onQxhRefresh_C({ clist }: QxhRefresh_C): void {
    this.#change({ clist });
  }

  private onQxhRefreshList_C({ type, list }: QxhRefreshList_C): void {
    this.#change(type === PODIUM_LIST ? { topList: list } : { clist: list });
  }

  private onQxhRefreshNum_C({ num, remainTime }: QxhRefreshNum_C): void {
    this.moduleUI!.expectTicket(remainTime);
    this.#change({ num, remainTime });
  }

  private onMallBuyNum_C({ functionId, num, tnum }: MallBuyNum_C): void {
    if (functionId === LADDER && this.mainMesg) this.#change({ num: tnum, buyNum: this.mainMesg.buyNum + num });
  }

  private onQxhSweep_C({ num }: QxhSweep_C): void {
    this.#change({ num: Math.max(this.#tickets - num, 0) });
    if (this.#currSweepRankVO) this.dispatch(ModuleCommand.OPEN_VICTORY, sweepResult(this.#currSweepRankVO, num));
  }

  private onQxhRewardGet_C({ id }: QxhRewardGet_C): void {
    const reward = QunXianHuiConfig.getInstance()
      .getRankRewards()
      .find(row => row.id === id);
    this.#change({ getIds: [...(this.mainMesg?.getIds ?? []), id] });
    if (reward?.prop3) this.dispatch(ModuleCommand.OPEN_CONGRATULATE_GET, reward.prop3);
  }

  private onQxhLogList_C({ list }: QxhLogList_C): void {
    this.moduleUI!.log.panelView.showFights(list);
  }

  /** In a ranking `type` tells its kind, so robots need another one than they have here. */
  private onQxhRankList_C({ list }: QxhRankList_C): void {
    const rows = list.map(row => ({
      ...row,
      type: row.type === PLAYER ? PLAYER : RankType.ANONYMOUS,
      score: row.power,
    }));
    this.rankFrame.panelView.setDataSource(rows);
  }

  #showRanking({ voList, myRanking, myChapter }: LentRanking): void {
    bringUp(this.rankFrame).panelView.setDataSource(voList, myRanking, myChapter, RankType.CHAPTER);
  }

  #change(fields: Partial<QxhMain_C>): void {
    const state = this.mainMesg;
    if (!state) return;
    Object.assign(state, fields);
    state.clist = byRanking(state.clist);
    const own = state.clist.find(({ userId }) => userId === GameData.roleUUID);
    if (own) {
      QunXianHuiConfig.myRank = own.ranking;
      state.topRanking = Math.min(state.topRanking || own.ranking, own.ranking);
    }
    if (this.isPop) this.moduleUI!.dataSource = state;
  }
}
