import { HtmlUtil } from '#core/text/HtmlUtil';
import { TimeUtil } from '#core/text/TimeUtil';
import { inUnits } from '#core/text/wording';
import { GameData } from '#data/GameData';
import { RankType } from '#modules/common/RankingRecord';
import { PersonRankFrame } from '#modules/common/view/PersonRankFrame';
import { paidRefreshText } from '#modules/contest/refreshTexts';
import { colorOfChange, signed } from '#modules/contest/scoreTexts';
import { FightLog } from '#modules/contest/view/FightLog';
import type { LoggedSide } from '#modules/contest/view/ui/FightLogItemUI';
import type { RealmBattleLogList_C, RealmBattleLogRoleVO, RealmBattleRankList_C, RealmBattleVO } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { TabFrame2 } from '#ui/frames/TabFrame2';
import { followBag } from '#ui/items/followBag';
import { bringUp } from '#ui/layers/bringUp';
import { FullScreenAdapter } from '#ui/layers/FullScreenAdapter';
import { SingleAlert } from '#ui/messages/SingleAlert';
import type { RealmBattleModule } from '../RealmBattleModule';
import type { Rival } from '../realmRules';
import {
  emblemOf,
  HIGHEST_GROUP,
  Homage,
  idAcrossServers,
  nextRefreshPrice,
  realmBase,
  rivalsOf,
  TASK_WINDOW,
} from '../realmRules';
import { RealmBattleItem1 } from './RealmBattleItem1';
import { RealmBattleRwards } from './RealmBattleRwards';
import { RealmBattleSupremeRank } from './RealmBattleSupremeRank';
import { RealmBattleTask } from './RealmBattleTask';
import { RealmBattleTip } from './RealmBattleTip';
import type { RealmBattleRankItemUI } from './ui/RealmBattleRankItemUI';
import { RealmBattleUI } from './ui/RealmBattleUI';

function sideOf(side: RealmBattleLogRoleVO | undefined): LoggedSide | undefined {
  if (!side) return undefined;
  const { userId, name, head, score, isWin } = side;
  const lines = [HtmlUtil.fontColor(`积分：${signed(score)}`, colorOfChange(score))];
  return { name, head, lines, userId: idAcrossServers(userId), stamp: `realmBattle/img_state${isWin ? 1 : 2}.png` };
}

function showLeader(view: RealmBattleRankItemUI, leader: RealmBattleVO | undefined): void {
  view.visible = !!leader;
  if (!leader) return;
  view.head.show(leader.head, idAcrossServers(leader.userId));
  view.iconRank.skin = `common/img_rank${leader.ranking}.png`;
  view.lblName.text = leader.name;
  view.lblPower.text = `战力：${inUnits(leader.power[0])}`;
  view.lblScore.text = `积分：${leader.score}`;
}

/** The first three of the player's group, his rivals and what is left of his day. */
export class RealmBattle extends RealmBattleUI {
  readonly _param = FunctionUIConst.UI_REALM_BATTLE;
  readonly battleList = [this.card1, this.card2, this.card3];
  readonly log = new TabFrame2({
    titleSkin: 'realmBattle/img_logTitle.png',
    panelView: new FightLog('保留最近七天，最多保留30条日志'),
  });
  readonly ranking = new PersonRankFrame();
  readonly rewards = new RealmBattleRwards();
  readonly rules = new RealmBattleTip();
  readonly tasks: TabFrame2<RealmBattleTask>;
  readonly supreme: RealmBattleSupremeRank;
  /** Asks whether a fight shall be bought. */
  readonly purchase = new SingleAlert(this);

  constructor(module: RealmBattleModule) {
    super();
    new FullScreenAdapter(this);
    const panelView = new RealmBattleTask(module);
    this.tasks = new TabFrame2({ titleSkin: 'realmBattle/img_taskTitle.png', windowId: TASK_WINDOW, panelView });
    this.supreme = new RealmBattleSupremeRank(module);
    this.ranking.panelView.lblContent.text = '积分';
    this.lblTime.format = seconds => `${TimeUtil.getTime0(seconds)}后斗法结束`;
    this.fightList.cell = RealmBattleItem1;
    this.fightList.onButton(
      row => row.btnFight,
      ({ vo }) => module.fight(vo.userId),
    );
    for (const card of this.battleList) {
      card.btn_fight.label = '斗 法';
      card.fightHandler = userId => module.fight(userId);
    }
    this.on('leave', this.supreme, this.supreme.removeSelf);
    followBag(this, () => this.#showCounts());
    this.#bindButtons(module);
  }

  countToEnd(seconds: number): void {
    this.lblTime.visible = seconds > 0;
    this.lblTime.countDown(seconds);
  }

  onSetLog({ list }: RealmBattleLogList_C): void {
    this.log.panelView.show(list.map(({ left, right }) => ({ left: sideOf(left), right: sideOf(right) })));
  }

  onSetPersonRank({ list }: RealmBattleRankList_C): void {
    const own = list.find(({ userId }) => userId === GameData.roleUUID);
    this.ranking.panelView.setDataSource(list, own?.ranking, own?.score, RankType.REALM_CONTEST);
  }

  protected override onData(): void {
    const { topList, realm, zan, rank, score } = this.dataSource;
    for (const [index, view] of [this.rank1, this.rank2, this.rank3].entries()) showLeader(view, topList[index]);
    this.imgRealm.skin = emblemOf(realm);
    this.lblMyRank.text = `我的排名：${rank}   我的积分：${score}`;
    this.btnRank2.visible = zan > Homage.NO_LIST;
    RedPointUtil.showRedOn(this.btnRank2, zan !== Homage.PAID);
    this.supreme.refreshZan(zan);
    this.#showRivals(rivalsOf(this.dataSource), realm === HIGHEST_GROUP);
    this.#showCounts();
  }

  #bindButtons(module: RealmBattleModule): void {
    const lists = [
      [this.btnLog, this.log, Cmd.RealmBattleLogList_S],
      [this.btnTask, this.tasks, Cmd.RealmBattleTask_S],
      [this.btnRank, this.ranking, Cmd.RealmBattleRankList_S],
    ] as const;
    for (const [control, frame, request] of lists) {
      control.on('click', this, () => bringUp(frame));
      frame.on('enter', this, () => module.askFor({}, request, frame));
    }
    this.btnRank2.on('click', this, () => this.addChild(this.supreme));
    this.supreme.on('enter', this, () => module.askFor({}, Cmd.RealmBattleSupreme_S, this.supreme));
    this.btnReward.on('click', this, () => bringUp(this.rewards));
    this.btnTip2.on('click', this, () => bringUp(this.rules));
    this.btnBack.on('click', this, this.removeSelf);
    this.btnAddFight.on('click', module, module.buyFight);
    this.btnRefresh.on('click', module, module.refreshRivals);
    RedPointUtil.regUI(RedID.v800081, this.btnTask);
  }

  #showRivals(rivals: readonly Rival[], inRows: boolean): void {
    this.fightList.visible = inRows;
    this.fightList.array = inRows ? rivals : [];
    this.fightBox.visible = !inRows;
    this.battleList.forEach((card, index) => {
      const rival = inRows ? undefined : rivals[index];
      card.visible = !!rival;
      if (!rival) return;
      const { userId, name, logo, power } = rival.vo;
      card.show({ userId, name, logo, power: power[0], prize: `胜利积分：${rival.winScore}` });
    });
  }

  #showCounts(): void {
    if (!this.dataSource) return;
    const { num, refreshNum } = this.dataSource;
    const { freePkNum, freeResetNum } = realmBase();
    const price = nextRefreshPrice(this.dataSource);
    const isFree = price !== undefined && refreshNum > 0;
    this.lblFightNum.text = `征战次数:${num}/${freePkNum}`;
    this.lblRefreshNum.text = isFree ? `刷新次数:${refreshNum}/${freeResetNum}` : paidRefreshText(price);
  }
}
