import { catalogText, goodNews } from '#core/globals';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { TimeUtil } from '#core/text/TimeUtil';
import { GameData } from '#data/GameData';
import { LegionConfig } from '#data/guild/LegionConfig';
import type { DisplayNode } from '#engine';
import type {
  GuildAction_C,
  GuildAssist_C,
  GuildAssistMain_C,
  GuildChangeName_C,
  GuildCreate_C,
  GuildFlag_C,
  GuildMain_C,
  GuildPutIn_C,
  GuildQuery_C,
  GuildRandom_C,
  GuildRanking_C,
  GuildSelectMain_C,
  GuildTaskGet_C,
  GuildTaskMain_C,
} from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { SingleAlert } from '#ui/messages/SingleAlert';
import { AssistState, GuildText } from './guildRules';
import { Application, LegionRequests } from './LegionRequests';
import { LegionWindows } from './LegionWindows';
import { LegionMainView } from './view/LegionMainView';

const SECTIONS = ['Guild', 'GuildTask', 'GuildAssist'];

/**
 * The player's guild, or the search for one. It is open while the window that it was opened for is shown: the scene,
 * the hall or the list of guilds.
 */
export class LegionModule extends LegionRequests {
  /** The window id that it is open for, 0 while it is closed. */
  _uiId = 0;
  /** The player's own guild with its members. */
  myLegionInfo: GuildQuery_C | undefined;
  mesgAssistMain: GuildAssistMain_C | undefined;
  newestChat = '';

  #windows: LegionWindows | undefined;
  #list: GuildSelectMain_C | undefined;
  readonly #joinAlert = new SingleAlert();

  /** They are there once the module has been opened. */
  override get windows(): LegionWindows {
    return this.#windows!;
  }

  /** What changes the membership or pays out may be answered after the window has closed. */
  protected override initListeners(): void {
    this.addMessageListener(ModuleCommand.CORPS_ID_CHANGE, this.#onGuildChanged);
    this.addMessageListener(ModuleCommand.LOGIN_SUCCESS, this.#forgetGuild);
    this.addMessageListener(ModuleCommand.ADD_CHAT_INFO, this.#showChat);
    this.addSocketListener(Cmd.GuildCreate_C, this.onGuildCreate_C);
    this.addSocketListener(Cmd.GuildTaskGet_C, this.onGuildTaskGet_C);
    this.#hearReplies();
  }

  protected override onInit(): void {
    this.UIResUrls = ['res/ui/legion.json', ...SECTIONS.map(section => `proto/${section}.proto`)];
  }

  protected override onActive(): void {
    if (this.moduleUI) return;
    const { list, hall } = (this.#windows = new LegionWindows(this));
    this.moduleUI = new LegionMainView(this);
    list.on('leave', this, () => this.onCloseWin(UI.UI_LEGION_LIST));
    hall.on('leave', this, () => this.onCloseWin(UI.UI_LEGION_MEMBER));
  }

  protected override onOpen(): void {
    this.#hearReplies();
    const scene = this.moduleUI!;
    this.addMessageListener(ModuleCommand.FUNCTION_CLOSE, scene.checkFunc, scene);
    this.addMessageListener(ModuleCommand.CONTENTS_OLD, this.#askState);
    this.addMessageListener(ModuleCommand.ROLE_LEGION_POSITION_CHANGE, this.#onPositionChanged);
    this.#showChat(this.newestChat);

    this.parentLayer = this._uiId === UI.UI_LEGION_MAIN ? LayerManager.panel : undefined;
    if (this._uiId === UI.UI_LEGION_LIST) this.windows.openList();
    else if (this._uiId === UI.UI_LEGION_MEMBER) this.windows.openHall();
    else this.#askState();
  }

  protected override onClose(): void {
    this._uiId = 0;
  }

  override onLoadError(): void {
    super.onLoadError();
    this._uiId = 0;
  }

  /**
   * Opens a window, or closes it when it is the one that is shown. Another one that is shown gives way. Asked for again
   * while it loads, it still comes up.
   */
  toggle(uiId: number): void {
    if (uiId !== this._uiId) this.#open(uiId);
    else if (!this.isLoading) this.onCloseWin(uiId);
  }

  onCloseWin(uiId: number): void {
    if (uiId !== this._uiId) return;
    // What still loads has not come up, and so is not told that it closes.
    this._uiId = 0;
    this.close();
    this.#windows?.closeAll();
  }

  private onGuildMain_C(record: GuildMain_C): void {
    const config = LegionConfig.getInstance();
    config.mainMesg = record;
    config.trialEndTime = TimeUtil.getMilliseconds() + 1000 * record.trialTime;
    this.moduleUI?.refreshLegionInfo(record);
    this.#windows?.showGuild(record);
  }

  private onGuildSelectMain_C(list: GuildSelectMain_C): void {
    this.#list = list;
    if (this.#windows) this.#windows.list.panelView.dataSource = list;
  }

  private onGuildQuery_C(reply: GuildQuery_C): void {
    if (!reply.guild) return;
    const isOwn = reply.guild.id === GameData.roleVO.corpsId;
    if (isOwn) this.myLegionInfo = reply;
    if (isOwn && this.#windows?.hall.onStage) this.#windows.showMembers(reply.lists);
    else if (!isOwn || this.wantsOwnDetails) this.#windows?.openDetails(reply);
  }

  private onGuildPutIn_C(reply: GuildPutIn_C): void {
    const { id, type } = reply;
    const list = this.#list;
    if (!id || !list) return;
    if (type > Application.RECORDED) return void this.#welcome(reply);
    list.ids = list.ids.filter(other => other !== id);
    if (type === Application.RECORDED) {
      list.ids.push(id);
      goodNews(catalogText(GuildText.APPLIED));
    }
    this.onGuildSelectMain_C(list);
  }

  private onGuildCreate_C({ guild }: GuildCreate_C): void {
    if (!guild) return;
    Object.assign(GameData.roleVO, { corpsId: guild.id, corpsName: guild.name });
    this.#forgetGuild();
    this.#open(UI.UI_LEGION_MAIN);
  }

  private onGuildChange_C(): void {
    this.onCorpsMessage_S();
    goodNews('修改成功');
  }

  private onGuildChangeName_C({ name }: GuildChangeName_C): void {
    const record = LegionConfig.getInstance().mainMesg;
    goodNews(catalogText(GuildText.RENAMED));
    if (!record?.guild) return;
    record.guild.name = name;
    this.moduleUI?.showPlate(record.guild);
    this.#windows?.showGuild(record);
  }

  private onGuildJobChange_C(): void {
    this.#askState();
    goodNews('职位变更成功');
  }

  private onGuildExpel_C(): void {
    this.#askState();
    goodNews('逐出帮派成功');
  }

  private onGuildQuit_C(): void {
    this.#open(UI.UI_LEGION_LIST);
  }

  private onGuildFlag_C({ ids }: GuildFlag_C): void {
    if (this.#windows) this.#windows.flags.dataSource = ids;
  }

  private onGuildAction_C({ acts }: GuildAction_C): void {
    this.#windows?.openLog(acts);
  }

  private onGuildRanking_C(ranking: GuildRanking_C): void {
    if (this.#windows) this.#windows.ranking.panelView.dataSource = ranking;
  }

  private onGuildTaskMain_C(tasks: GuildTaskMain_C): void {
    if (this.#windows?.tasks.onStage) this.#windows.tasks.panelView.dataSource = tasks;
  }

  private onGuildTaskGet_C({ reward }: GuildTaskGet_C): void {
    if (this.#windows?.tasks.onStage) this.onGuildTaskMain_S();
    if (reward.length) this.dispatch(ModuleCommand.OPEN_CONGRATULATE_GET, [reward]);
  }

  private onGuildAssistMain_C(requests: GuildAssistMain_C): void {
    this.mesgAssistMain = requests;
    if (this.#windows) this.#windows.help.panelView.dataSource = requests.tList;
  }

  private onGuildAssist_C({ userId }: GuildAssist_C): void {
    const request = this.mesgAssistMain?.tList.find(one => one.userId === userId);
    goodNews('协助成功');
    if (!request) return;
    Object.assign(request, { extent: request.extent + 1, state: AssistState.HELPED });
    this.onGuildAssistMain_C(this.mesgAssistMain!);
  }

  /** From the start to the first closing, and from then on while it is open. Its windows may not be made yet. */
  #hearReplies(): void {
    this.addSocketListener(Cmd.GuildMain_C, this.onGuildMain_C);
    this.addSocketListener(Cmd.GuildSelectMain_C, this.onGuildSelectMain_C);
    this.addSocketListener(Cmd.GuildQuery_C, this.onGuildQuery_C);
    this.addSocketListener(Cmd.GuildPutIn_C, this.onGuildPutIn_C);
    this.addSocketListener(Cmd.GuildRandom_C, this.#welcome);
    this.addSocketListener(Cmd.GuildChange_C, this.onGuildChange_C);
    this.addSocketListener(Cmd.GuildChangeName_C, this.onGuildChangeName_C);
    this.addSocketListener(Cmd.GuildJobChange_C, this.onGuildJobChange_C);
    this.addSocketListener(Cmd.GuildExpel_C, this.onGuildExpel_C);
    this.addSocketListener(Cmd.GuildQuit_C, this.onGuildQuit_C);
    this.addSocketListener(Cmd.GuildFlag_C, this.onGuildFlag_C);
    this.addSocketListener(Cmd.GuildAction_C, this.onGuildAction_C);
    this.addSocketListener(Cmd.GuildRanking_C, this.onGuildRanking_C);
    this.addSocketListener(Cmd.GuildTaskMain_C, this.onGuildTaskMain_C);
    this.addSocketListener(Cmd.GuildAssistMain_C, this.onGuildAssistMain_C);
    this.addSocketListener(Cmd.GuildAssist_C, this.onGuildAssist_C);
  }

  /** The scene lies below all other windows. What has led to it makes way. */
  #open(uiId: number, makesWay = uiId === UI.UI_LEGION_MAIN): void {
    this.onCloseWin(this._uiId);
    if (makesWay) LayerManager.closeOtherPanel(LayerManager.panel);
    this._uiId = uiId;
    this.show();
  }

  #showChat(line: string): void {
    this.newestChat = line;
    if (line && this._uiId && this.moduleUI) this.moduleUI.htmlChat.text = line;
  }

  #forgetGuild(): void {
    LegionConfig.getInstance().mainMesg = this.myLegionInfo = undefined;
    this.#windows?.hall.panelView.showMembers([]);
  }

  #onGuildChanged(): void {
    const { corpsId, corpsName } = GameData.roleVO;
    this.#forgetGuild();
    if (corpsId > 0) return void this.#welcome({ name: corpsName });
    this.#joinAlert.close();
    this.onCloseWin(UI.UI_LEGION_LIST);
  }

  /** The reply and the role's new guild both tell of one admission: it gets one alert. */
  #welcome({ name }: GuildRandom_C): void {
    const { subPanel, dialog, prompt } = LayerManager;
    const [windows, list] = [subPanel.uiList, this.#windows?.list];
    const place = list ? windows.indexOf(list) : -1;
    this.onCloseWin(UI.UI_LEGION_LIST);
    // The guild's own windows have gone with the list. If others lay above it, the player was busy with these.
    const isBusy = [...windows.slice(place + 1), ...dialog.uiList, ...prompt.children].some(window => window.onStage);
    const wayHere = isBusy ? [] : windows.slice(0, Math.max(place, 0));
    const options = { twoButtons: false, yesHandler: () => this.#enter(wayHere) };
    this.#joinAlert.show(`恭喜加入：${HtmlUtil.escape(name)}`, options);
  }

  /** The position decides on the player's buttons. Who has left the guild is told nothing of it any more. */
  #onPositionChanged(): void {
    if (GameData.roleVO.corpsPosition) this.#askState();
  }

  #askState(): void {
    if (this._uiId === UI.UI_LEGION_LIST) this.onCorpsList_S();
    else this.onCorpsMessage_S();
    if (this.#windows?.hall.onStage) this.onCorpsMemberList_S();
  }

  /** Only what has led him to the list makes way: the alert may have waited through a hunt, or for its rewards. */
  #enter(wayHere: readonly DisplayNode[]): void {
    for (const window of wayHere) window.removeSelf();
    this.#open(UI.UI_LEGION_MAIN, false);
    goodNews(catalogText(GuildText.WELCOME));
  }
}
