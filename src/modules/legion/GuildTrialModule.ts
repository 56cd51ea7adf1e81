import { Connection } from '#core/net/Connection';
import { LegionConfig } from '#data/guild/LegionConfig';
import { ItemConfig } from '#data/items/ItemConfig';
import { PersonRankView } from '#modules/common/view/PersonRankView';
import { TurnbaseFightModule } from '#modules/fight/TurnbaseFightModule';
import type {
  GuildTrialAchieve_C,
  GuildTrialAchReward_C,
  GuildTrialBuzhen_C,
  GuildTrialBZInfo_C,
  GuildTrialMain_C,
  GuildTrialRanking_C,
  GuildTrialReward_C,
  GuildTrialRewardList_C,
} from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedID } from '#tables/RedID';
import { TabFrame } from '#ui/frames/TabFrame';
import { TabFrame2 } from '#ui/frames/TabFrame2';
import { LayerManager } from '#ui/layers/LayerManager';
import { SideWindow } from '#ui/layers/SideWindow';
import { RewardState } from '#ui/rewards/RewardState';
import { BaseModule } from '../base/BaseModule';
import type { TabLabelVO } from '../base/TabLabelVO';
import { RankType } from '../common/RankingRecord';
import { TrialFight } from './TrialFight';
import { AchievementRewards } from './view/trial/AchievementRewards';
import { BuZhenDetail } from './view/trial/BuZhenDetail';
import { ExerciseRewards } from './view/trial/ExerciseRewards';
import { LegionChallenge } from './view/trial/LegionChallenge';

const TABS = [
  { uiId: UI.UI_LEGION_TRIAL, index: 1, label: '挑战', redId: RedID.v130007, isSelect: true },
  { uiId: UI.UI_LEGION_TRIAL_REWARD, index: 2, label: '奖励', redId: RedID.v130008 },
];

/** The guild's trial: a row of bosses that its members wear down together. The window opens when the server has answered. */
export class GuildTrialModule extends BaseModule<TabFrame> {
  mainMesg: GuildTrialMain_C | undefined;
  rewardListMesg: GuildTrialRewardList_C | undefined;
  challengePage: LegionChallenge | undefined;
  rewardPage: ExerciseRewards | undefined;
  readonly achievements = new SideWindow(
    () =>
      new TabFrame2({
        titleSkin: 'legionExercise/title2.png',
        windowId: UI.UI_LEGION_TRIAL_REWARD,
        panelView: new AchievementRewards(this),
      }),
  );
  readonly ranking = new SideWindow(
    () => new TabFrame2({ titleSkin: 'common/img_personRank.png', panelView: new PersonRankView() }),
  );
  readonly formation = new SideWindow(() => new BuZhenDetail());
  readonly fight = new TrialFight();

  /** The opening that waits for the server. */
  #asked: [uiId: number, params: unknown] | undefined;
  /** The player's damage, and the `RewardState`s of the achievements by id. */
  #damage = 0;
  readonly #states = new Map<number, number>();

  protected override initListeners(): void {
    this.addSocketListener(Cmd.GuildTrialMain_C, this.onGuildTrialMain_C);
    this.addSocketListener(Cmd.GuildTrialReward_C, this.onGuildTrialReward_C);
    this.addSocketListener(Cmd.GuildTrialAchReward_C, this.onGuildTrialAchReward_C);
  }

  protected override onInit(): void {
    const funcId = FunctionConst.FUNCTION_LEGION_TRIAL;
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/legionExercise.json', 'proto/GuildTrial.proto'];
    this.tabLabelDatas = TABS.map(tab => ({ ...tab, funcId, labelSkin: `legionExercise/img_tab${tab.index}.png` }));
  }

  protected override onActive(): void {
    this.challengePage ??= new LegionChallenge(this);
    this.rewardPage ??= new ExerciseRewards(this);
    this.moduleUI ??= new TabFrame('legionExercise', UI.UI_LEGION_TRIAL);
  }

  protected override onOpen(): void {
    const { fight } = this;
    this.addSocketListener(Cmd.GuildTrialBuzhen_C, this.onGuildTrialBuzhen_C);
    this.addSocketListener(Cmd.GuildTrialBZInfo_C, this.onGuildTrialBZInfo_C);
    this.addSocketListener(Cmd.GuildTrialAchieve_C, this.onGuildTrialAchieve_C);
    this.addSocketListener(Cmd.GuildTrialRewardList_C, this.onGuildTrialRewardList_C);
    this.addSocketListener(Cmd.GuildTrialRanking_C, this.onGuildTrialRanking_C);
    this.addSocketListener(Cmd.GuildTrialChallenge_C, fight.begin, fight);
    this.addMessageListener(ModuleCommand.FIGHT_RESULT_CLOSED, this.#afterFight);
    this.addMessageListener(ModuleCommand.CONTENTS_OLD, this.#askPage);
  }

  protected override onClose(): void {
    this.fight.end();
    for (const popup of [this.achievements, this.ranking, this.formation]) popup.close();
  }

  protected override onChangeUI({ uiId }: TabLabelVO): void {
    const frame = this.moduleUI;
    if (!frame) return void this.show();
    if (uiId === UI.UI_LEGION_TRIAL_REWARD) {
      this.mainMesg = undefined;
      frame.boxUI.addChild(this.rewardPage!);
      this.askFor({}, Cmd.GuildTrialRewardList_S);
      return;
    }
    frame.boxUI.addChild(this.challengePage!);
    if (this.mainMesg) this.challengePage!.dataSource = this.mainMesg;
    else this.onGuildTrialMain_S();
  }

  override openWindow(uiId: number, params?: unknown): void {
    this.#asked = [uiId, params];
    Connection.getInstance().protoRoot?.compile('GuildTrial');
    this.onGuildTrialMain_S();
  }

  onGuildTrialMain_S(): void {
    this.askFor({}, Cmd.GuildTrialMain_S);
  }

  onGuildTrialBuzhen_S(): void {
    this.sendOnce({}, Cmd.GuildTrialBuzhen_S, Cmd.GuildTrialBuzhen_C);
  }

  /** The server agrees first. The fight may still be refused, or be lost. */
  onGuildTrialChallenge_S(): void {
    const fights = TurnbaseFightModule.getInstance();
    if (fights.isUnderWay || !this.sendOnce({}, Cmd.GuildTrialChallenge_S, Cmd.TurnbaseMultiFight_C)) return;
    fights.awaitFight();
  }

  onGuildTrialReward_S(): void {
    this.sendOnce({}, Cmd.GuildTrialReward_S, Cmd.GuildTrialReward_C);
  }

  onGuildTrialAchReward_S(id: number): void {
    this.sendOnceEach({ id }, Cmd.GuildTrialAchReward_S, Cmd.GuildTrialAchReward_C);
  }

  openAchievements(): void {
    this.askFor({}, Cmd.GuildTrialAchieve_S, this.achievements);
  }

  openRanking(): void {
    this.askFor({}, Cmd.GuildTrialRanking_S, this.ranking);
  }

  openFormation(): void {
    this.formation.open();
    this.askFor({}, Cmd.GuildTrialBZInfo_S, this.formation);
  }

  private onGuildTrialMain_C(reply: GuildTrialMain_C): void {
    const asked = this.#asked;
    this.#asked = undefined;
    this.mainMesg = reply;
    if (this.isPop) this.challengePage!.dataSource = reply;
    else if (asked && !this._ispop) super.openWindow(...asked);
  }

  private onGuildTrialBuzhen_C({ vo }: GuildTrialBuzhen_C): void {
    if (this.mainMesg && this.challengePage?.onStage)
      this.challengePage.dataSource = Object.assign(this.mainMesg, { zf: vo });
  }

  private onGuildTrialBZInfo_C({ list }: GuildTrialBZInfo_C): void {
    const window = this.formation.made;
    if (window) window.list.array = list;
  }

  private onGuildTrialAchieve_C({ dmg, voList }: GuildTrialAchieve_C): void {
    this.#damage = Number(dmg);
    for (const { id, state } of voList) this.#states.set(id, state);
    this.achievements.open();
    this.#showAchievements();
  }

  private onGuildTrialAchReward_C({ ids }: GuildTrialAchReward_C): void {
    const rows = ids.flatMap(id => LegionConfig.getInstance().trialAchieveDic.get(id) ?? []);
    for (const { id } of rows) this.#states.set(id, RewardState.CLAIMED);
    this.#showAchievements();
    const items = ItemConfig.getInstance().getItemVoList1(rows.map(({ achieveRew }) => achieveRew).join('|'));
    if (items?.length) this.dispatch(ModuleCommand.OPEN_CONGRATULATE_GET, [items]);
  }

  private onGuildTrialRewardList_C(reply: GuildTrialRewardList_C): void {
    this.rewardPage!.dataSource = this.rewardListMesg = reply;
  }

  private onGuildTrialReward_C({ list }: GuildTrialReward_C): void {
    if (list.length) this.dispatch(ModuleCommand.OPEN_CONGRATULATE_GET, [list]);
    if (this.rewardListMesg) this.onGuildTrialRewardList_C(Object.assign(this.rewardListMesg, { list: [] }));
  }

  private onGuildTrialRanking_C({ rankList, myRanking, dmg }: GuildTrialRanking_C): void {
    const { panelView } = this.ranking.open();
    panelView.lblContent.text = '积分';
    panelView.setDataSource(rankList, myRanking, Number(dmg), RankType.GUILD_TRIAL);
  }

  #showAchievements(): void {
    const page = this.achievements.made?.panelView;
    if (!page) return;
    page.list.array = LegionConfig.getInstance().trialAchieveList.map(row => ({
      ...row,
      value: Math.min(this.#damage, row.damage),
      state: this.#states.get(row.id) ?? RewardState.LOCKED,
    }));
  }

  #askPage(): void {
    if (this.rewardPage!.onStage) this.askFor({}, Cmd.GuildTrialRewardList_S);
    else this.onGuildTrialMain_S();
  }

  #afterFight(): void {
    this.fight.end();
    this.onGuildTrialMain_S();
  }
}
