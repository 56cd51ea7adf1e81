import { catalogText } from '#core/globals';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { TimeUtil } from '#core/text/TimeUtil';
import { ItemConfig } from '#data/items/ItemConfig';
import { GuideID } from '#data/progress/GuideID';
import { timers } from '#engine';
import { RankType } from '#modules/common/RankingRecord';
import { PersonRankFrame } from '#modules/common/view/PersonRankFrame';
import type { MonsterInvasionMain_C, MonsterInvasionRanking_C } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { LayerManager } from '#ui/layers/LayerManager';
import { SideWindow } from '#ui/layers/SideWindow';
import { CommonDescPanel } from '#ui/messages/CommonDescPanel';
import { YiShouRqConfig } from '../YiShouRqConfig';
import type { YiShouRqModule } from '../YiShouRqModule';
import { YiShouRqPanelUI } from './ui/YiShouRqPanelUI';
import { YiShouRqGiftRankFrame } from './YiShouRqGiftRankFrame';
import { YiShouRqProcess } from './YiShouRqProcess';

const HELP = 7050301;
const ASK_AGAIN_MS = 1000;

/** The invader, what it drops, and how long and how often it can still be fought. */
export class YiShouRqPanel extends YiShouRqPanelUI {
  readonly ranking = new SideWindow(() => new PersonRankFrame());
  #bar: YiShouRqProcess | undefined;
  #giftFrame: YiShouRqGiftRankFrame | undefined;

  constructor(private readonly module: YiShouRqModule) {
    super();
    this.btn_fight.clickHandler = () => this.#fight();
    this.btn_gift.clickHandler = () =>
      LayerManager.subPanel.addChild((this.#giftFrame ??= new YiShouRqGiftRankFrame()));
    this.btn_rank.clickHandler = () => module.onMonsterInvasionRanking_S();
    this.btn_tanHao.clickHandler = () => CommonDescPanel.getInstance().showInfo(catalogText(HELP), '驱除鞑虏');
    this.txt_time.format = left =>
      `${HtmlUtil.font(TimeUtil.getTime0(left), ClientConst.LIGHT_GREEN, 22)}后停止挑战，进行奖励结算`;
    this.txt_time.endHandler = () => this.#askAgain();
    GuideID.regiestUI(GuideID.ID36, this.btn_fight);
    this.on('enter', this, this.#begin).on('leave', this, this.#end);
  }

  showInfo({ monsterId, rewards, num, time }: MonsterInvasionMain_C): void {
    this.body.showMonster(monsterId);
    this.txt_name.text = this.body.monster?.name ?? '';
    this.giftList.dataSource = ItemConfig.getInstance().getItemVoByPropsVOs(rewards);
    this.txt_count.text = `今日次数：${num}/${YiShouRqConfig.getInstance().obj.challengeNumber}`;
    this.btn_fight.disabled = num <= 0;
    RedPointUtil.showRedOn(this.btn_fight, num > 0);
    this.txt_time.countDown(time);
    if (time <= 0) timers.once(ASK_AGAIN_MS, this, this.#askAgain);
  }

  showRank({ rankingList, myRanking, myDamage }: MonsterInvasionRanking_C): void {
    const { panelView } = this.ranking.open();
    panelView.lblContent.text = '积分';
    panelView.setDataSource(rankingList, myRanking, Number(myDamage), RankType.REALM_CONTEST);
  }

  #fight(): void {
    this.#bar ??= new YiShouRqProcess();
    this.#bar.dispose();
    this.#bar.showInfo();
    this.module.fight();
  }

  #askAgain(): void {
    this.module.onMonsterInvasionMain_S();
  }

  #begin(): void {
    DispatchManager.addEventListener(ModuleCommand.OPEN_VICTORY, this.#resetBar, this);
    DispatchManager.addEventListener(ModuleCommand.OTHER_BLOOD_CHANGE, this.#countDamage, this);
  }

  #end(): void {
    DispatchManager.removeEventListener(ModuleCommand.OPEN_VICTORY, this.#resetBar, this);
    DispatchManager.removeEventListener(ModuleCommand.OTHER_BLOOD_CHANGE, this.#countDamage, this);
    timers.clear(this);
    this.txt_time.stop();
    this.#resetBar();
  }

  #resetBar(): void {
    this.#bar?.dispose();
  }

  #countDamage(change: number): void {
    if (change) this.#bar?.showProcess(change);
  }
}
