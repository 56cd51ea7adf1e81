import { catalogText, notice1 } from '#core/globals';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { MoneyType } from '#data/bag/MoneyType';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import type { ContestTask } from '#data/contests/TongJingConfig';
import { TongJingConfig } from '#data/contests/TongJingConfig';
import { ItemConfig } from '#data/items/ItemConfig';
import { BaseModule } from '#modules/base/BaseModule';
import { colorOfChange } from '#modules/contest/scoreTexts';
import { ContestSummary } from '#modules/contest/view/ContestSummary';
import type { FightResultVO } from '#modules/fight/FightResultVO';
import { ReportManager } from '#modules/report/ReportManager';
import type {
  RealmBattleMain_C,
  RealmBattleRefresh_C,
  RealmBattleRefreshNum_C,
  RealmBattleResultVO,
  RealmBattleTask_C,
  RealmBattleTaskGet_C,
  RealmBattleZan_C,
} from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { RewardState } from '#ui/rewards/RewardState';
import { Homage, nextRefreshPrice, realmBase } from './realmRules';
import { RealmBattle } from './view/RealmBattle';

const CONTEST = FunctionConst.FUNCTION_REALM_BATTLE;
const NO_FIGHTS_LEFT = 8000024;

function scoreText({ score, changeValue }: RealmBattleResultVO): string {
  return `${score}${HtmlUtil.fontColor(`(${changeValue})`, colorOfChange(changeValue, true))}`;
}

/** The contest of those who have reached about the same realm. */
export class RealmBattleModule extends BaseModule<RealmBattle> {
  /** The state that the server told last, with what has changed since. */
  mainMesg: RealmBattleMain_C | undefined;

  #summary: ContestSummary<'RealmBattleResultVO'> | undefined;

  get summary(): ContestSummary<'RealmBattleResultVO'> {
    return (this.#summary ??= new ContestSummary({ record: 'RealmBattleResultVO', scoreText, showsRewards: false }));
  }

  protected override initListeners(): void {
    this.addSocketListener(Cmd.RealmBattleMain_C, this.onRealmBattleMain_C);
    this.addSocketListener(Cmd.RealmBattleTaskGet_C, this.onRealmBattleTaskGet_C);
    this.addSocketListener(Cmd.RealmBattleZan_C, this.onRealmBattleZan_C);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/realmBattle.json', 'proto/RealmBattle.proto'];
    this.addOpenWindowIds(CONTEST, FunctionUIConst.UI_REALM_BATTLE);
  }

  protected override onActive(): void {
    this.moduleUI ??= new RealmBattle(this);
  }

  protected override onOpen(): void {
    const view = this.moduleUI!;
    this.addSocketListener(Cmd.RealmBattleRefresh_C, this.onRealmBattleRefresh_C);
    this.addSocketListener(Cmd.RealmBattleRefreshNum_C, this.onRealmBattleRefreshNum_C);
    this.addSocketListener(Cmd.RealmBattleTask_C, this.onRealmBattleTask_C);
    this.addSocketListener(Cmd.RealmBattleLogList_C, view.onSetLog, view);
    this.addSocketListener(Cmd.RealmBattleRankList_C, view.onSetPersonRank, view);
    this.addSocketListener(Cmd.RealmBattleSupreme_C, view.supreme.showList, view.supreme);
    this.addMessageListener(ModuleCommand.OPEN_VICTORY, this.showEndInfo);
    this.addMessageListener(ModuleCommand.NEW_DAY, view.purchase.close, view.purchase);
    this.keepFresh(this.onRealmBattleMain_S);
  }

  fight(userId: string): void {
    if (!this.mainMesg) return;
    if (this.mainMesg.num > 0) this.dispatch(ModuleCommand.START_FIGHT_MUTI, [CONTEST, userId, realmBase().condition]);
    else notice1(catalogText(NO_FIGHTS_LEFT));
  }

  buyFight(): void {
    const { payPkNum, pkNumPrice, pkNumProps } = realmBase();
    if ((this.mainMesg?.buyNum ?? 0) >= payPkNum) {
      notice1(`${ItemConfig.getInstance().itemVO(pkNumProps)?.name ?? ''}今日购买次数已达上限`);
    } else if (MoneyUtil.moneyEnough(MoneyType.diamonds, Number(pkNumPrice))) {
      const yesHandler = () => this.sendOnce({ num: 1 }, Cmd.RealmBattleBuyNum_S, Cmd.RealmBattleRefreshNum_C);
      this.moduleUI!.purchase.show(`是否花费${pkNumPrice}元宝购买1次征战？`, { yesHandler });
    }
  }

  refreshRivals(): void {
    if (!this.mainMesg) return;
    const price = nextRefreshPrice(this.mainMesg);
    if (price === undefined) {
      notice1('刷新次数不足');
    } else if (this.mainMesg.refreshNum > 0 || MoneyUtil.moneyEnough(MoneyType.diamonds, price)) {
      this.payOnce({}, Cmd.RealmBattleRefresh_S, Cmd.RealmBattleRefresh_C);
    }
  }

  claimTask({ id }: ContestTask): void {
    this.sendOnceEach({ id }, Cmd.RealmBattleTaskGet_S, Cmd.RealmBattleTaskGet_C);
  }

  payHomage(): void {
    if (this.mainMesg?.zan !== Homage.PAID) this.sendOnce({}, Cmd.RealmBattleZan_S, Cmd.RealmBattleZan_C);
  }

  private onRealmBattleMain_S(): void {
    this.askFor({}, Cmd.RealmBattleMain_S);
  }

  private onRealmBattleMain_C(state: RealmBattleMain_C): void {
    const { realm: currZuId, rank: myRank, score: myScore, time } = (this.mainMesg = state);
    Object.assign(TongJingConfig.getInstance(), { currZuId, myRank, myScore });
    if (!this.isPop) return;
    this.moduleUI!.countToEnd(time);
    this.#change({});
    ReportManager.event('lunjian_zhengba_pvp_display', { zhengba_current_rank: myScore });
  }

  private onRealmBattleRefresh_C({ clist }: RealmBattleRefresh_C): void {
    this.#change({ clist });
  }

  private onRealmBattleRefreshNum_C({ num, buyNum, refreshNum, buyRefresh }: RealmBattleRefreshNum_C): void {
    this.#change({ num, buyNum, refreshNum, buyRefresh });
  }

  private onRealmBattleTask_C({ list, num }: RealmBattleTask_C): void {
    for (const { id, state } of list) this.#changeTask(id, { num, state });
    this.#showTasks();
  }

  private onRealmBattleTaskGet_C({ id }: RealmBattleTaskGet_C): void {
    const task = this.#changeTask(id, { state: RewardState.CLAIMED });
    this.#showTasks();
    if (task) this.dispatch(ModuleCommand.OPEN_CONGRATULATE_GET, task.rew);
  }

  private onRealmBattleZan_C({ props }: RealmBattleZan_C): void {
    this.#change({ zan: Homage.PAID });
    if (props.length) this.dispatch(ModuleCommand.OPEN_CONGRATULATE_GET, [props]);
  }

  private showEndInfo(result: FightResultVO): void {
    if (result.functionId === CONTEST) this.summary.showInfo(result);
  }

  #change(fields: Partial<RealmBattleMain_C>): void {
    if (!this.mainMesg) return;
    Object.assign(this.mainMesg, fields);
    if (this.isPop) this.moduleUI!.dataSource = TongJingConfig.getInstance().mainMesg = this.mainMesg;
  }

  #changeTask(id: number, fields: Partial<ContestTask>): ContestTask | undefined {
    const task = TongJingConfig.getInstance()
      .getTask()
      .find(row => row.id === id);
    return task && Object.assign(task, fields);
  }

  #showTasks(): void {
    if (this.moduleUI) this.moduleUI.tasks.panelView.list.array = TongJingConfig.getInstance().getTask();
  }
}
