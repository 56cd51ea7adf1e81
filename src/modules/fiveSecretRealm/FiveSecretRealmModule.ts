import { type TombFloor, WuxinCopyConfig } from '#data/contests/WuxinCopyConfig';
import type { CopyAchieveReward_C, CopyMain_C, CopyRanking_C, CopyReward_C, TurnbaseMultiFight_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { TabFrame2 } from '#ui/frames/TabFrame2';
import { LayerManager } from '#ui/layers/LayerManager';
import { SideWindow } from '#ui/layers/SideWindow';
import { BaseModule } from '../base/BaseModule';
import { RankType } from '../common/RankingRecord';
import { showRewards } from '../common/showRewards';
import { GuideView } from '../guide/view/GuideView';
import { QunXianHuiModule } from '../qunXianHui/QunXianHuiModule';
import { reportCopy } from '../report/reportCopy';
import { floorName } from './floorName';
import { FiveSecretAchieveReward } from './view/FiveSecretAchieveReward';
import { FiveSecretRealm } from './view/FiveSecretRealm';
import { FiveSecretReward } from './view/FiveSecretReward';

const fid = FunctionConst.FUNCTION_COPY_WUXIN;
/** The types of `CopyRanking_S`. */
const RANKING = 0;
const ACHIEVEMENT = 1;
/** Lines of this type show the players' power. */
const BY_POWER = 1;
const ABOVE = 0;

/** The tomb palace: floor above floor, with clear rewards, achievements of the whole server, and a ranking. */
export class FiveSecretRealmModule extends BaseModule<FiveSecretRealm> {
  /** The page of the achievements that is shown. */
  achieveMain: CopyRanking_C | undefined;
  #rewards: TabFrame2<FiveSecretReward> | undefined;
  readonly #achievements = new SideWindow(
    () => new TabFrame2({ titleSkin: 'fiveSecretRealm/img_title1.png', panelView: new FiveSecretAchieveReward(this) }),
  );
  /** A fight is won, and its result is still shown. */
  #hasWon = false;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.CopyReward_C, this.onCopyReward_C);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/fiveSecretRealm.json', 'proto/Copy.proto'];
    this.addOpenWindowIds(FunctionUIConst.UI_COPY_WUXIN, fid);
  }

  protected override onActive(): void {
    this.moduleUI ??= new FiveSecretRealm(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.CopyMain_C, this.onCopyMain_C);
    this.addSocketListener(Cmd.CopyRanking_C, this.onCopyRanking_C);
    this.addSocketListener(Cmd.CopyAchieveReward_C, this.onCopyAchieveReward_C);
    this.addSocketListener(Cmd.TurnbaseMultiFight_C, this.onTurnbaseMultiFight_C);
    this.addMessageListener(ModuleCommand.FIGHT_RESULT_CLOSED, this.#moveUp);
    this.#hasWon = false;
    this.keepFresh(this.#askState);
  }

  fight({ id, condition }: TombFloor): void {
    this.dispatch(ModuleCommand.START_FIGHT, [fid, id, condition]);
    GuideView.forget(fid);
  }

  openRewards(): void {
    this.#rewards ??= new TabFrame2({
      titleSkin: 'fiveSecretRealm/img_title2.png',
      panelView: new FiveSecretReward(this),
    });
    LayerManager.subPanel.addChild(this.#rewards).panelView.showInfo();
  }

  /** Leads from a reward that is not yet earned to the way of earning it, by an arrow beside that of the guides. */
  pointToFight(): void {
    this.#rewards?.removeSelf();
    GuideView.getInstance(fid).drawArrow(this.moduleUI!.btnTaozhan, ABOVE);
  }

  claim(gid: number): void {
    this.sendOnceEach({ fid, gid }, Cmd.CopyReward_S, Cmd.CopyReward_C);
  }

  askRanking(): void {
    this.askFor({ fid, type: RANKING, args: 0 }, Cmd.CopyRanking_S, QunXianHuiModule.getInstance().rankFrame);
  }

  /** Without a floor the server chooses one. */
  askAchievement(floorId = 0): void {
    this.askFor({ fid, type: ACHIEVEMENT, args: floorId }, Cmd.CopyRanking_S, this.#achievements);
  }

  claimAchievement(): void {
    if (this.achieveMain)
      this.sendOnceEach({ fid, gid: this.achieveMain.args }, Cmd.CopyAchieveReward_S, Cmd.CopyAchieveReward_C);
  }

  private onCopyMain_C(state: CopyMain_C): void {
    if (state.fid !== fid) return;
    const window = this.moduleUI!;
    const config = WuxinCopyConfig.getInstance();
    // What it shows now knows of the win already. An answer from before the fight does not.
    if (state.gkId !== config.main_C?.gkId) this.#hasWon = false;
    config.main_C = state;
    reportCopy('digong', window.playMove ? 'success' : 'display', state.gkId);
    window.setDataSource(state);
  }

  private onCopyReward_C(reply: CopyReward_C): void {
    if (reply.fid !== fid) return;
    const { main_C } = WuxinCopyConfig.getInstance();
    if (main_C) main_C.getIds = [...main_C.getIds, reply.gid];
    this.#rewards?.panelView.showInfo();
    showRewards(reply.rewards);
  }

  private onCopyRanking_C(reply: CopyRanking_C): void {
    if (reply.fid !== fid) return;
    if (reply.type === RANKING) this.#showRanking(reply);
    if (reply.type === ACHIEVEMENT) this.#showAchievement(reply);
  }

  private onCopyAchieveReward_C(reply: CopyAchieveReward_C): void {
    const page = this.achieveMain;
    if (reply.fid !== fid || page?.args !== reply.gid) return;
    page.isGet = true;
    this.#achievements.made!.panelView.dataSource = page;
  }

  private onTurnbaseMultiFight_C({ rewards, isWin }: TurnbaseMultiFight_C): void {
    if (rewards?.functionId === fid) this.#hasWon = !!isWin;
  }

  #askState(): void {
    this.askFor({ fid }, Cmd.CopyMain_S);
  }

  #moveUp(): void {
    if (!this.#hasWon) return;
    this.#hasWon = false;
    this.moduleUI!.playMove = true;
    this.#askState();
  }

  #showRanking({ voList, myRanking }: CopyRanking_C): void {
    const lines = voList.map(({ ranking, uv, maxCopyId }) => ({
      ranking,
      uv,
      type: RankType.CHAPTER,
      xChapter: floorName(maxCopyId) ?? maxCopyId,
    }));
    const myChapter = floorName(WuxinCopyConfig.getInstance().main_C?.gkId ?? 0);
    this.dispatch(ModuleCommand.Persion_Rank, [{ voList: lines, myRanking, myChapter }]);
  }

  #showAchievement(page: CopyRanking_C): void {
    for (const line of page.voList) Object.assign(line, { type: BY_POWER });
    this.achieveMain = page;
    this.#achievements.open().panelView.dataSource = page;
  }
}
