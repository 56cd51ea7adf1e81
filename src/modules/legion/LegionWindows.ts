import { GameData } from '#data/GameData';
import { LegionConfig } from '#data/guild/LegionConfig';
import type { DisplayNode } from '#engine';
import type { GuildActionVO, GuildMain_C, GuildQuery_C, MemberVO } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { TabFrame2 } from '#ui/frames/TabFrame2';
import { bringUp } from '#ui/layers/bringUp';
import { LayerManager } from '#ui/layers/LayerManager';
import { checkPosition, flagOf } from './guildRules';
import type { LegionModule } from './LegionModule';
import { LegionAppoint } from './view/LegionAppoint';
import { LegionCreate } from './view/LegionCreate';
import { LegionFlag } from './view/LegionFlag';
import { LegionHall } from './view/LegionHall';
import { LegionHelp } from './view/LegionHelp';
import { LegionInfo } from './view/LegionInfo';
import { LegionList } from './view/LegionList';
import { LegionManager } from './view/LegionManager';
import { LegionMember } from './view/LegionMember';
import { type AimKind, LegionModifyAim } from './view/LegionModifyAim';
import { LegionModifyName, type NameKind } from './view/LegionModifyName';
import { LegionRank } from './view/LegionRank';
import { LegionRecord } from './view/LegionRecord';
import { LegionTask } from './view/LegionTask';

function framed<Page extends DisplayNode>(title: string, panelView: Page, windowId = 0): TabFrame2<Page> {
  return new TabFrame2({ titleSkin: `legion/img_title_${title}.png`, panelView, windowId });
}

const putOnTop = <Window extends DisplayNode>(window: Window) => LayerManager.subPanel.addChild(window);

/** The windows that open from the guild's scene and from the list of guilds, and who may open them. */
export class LegionWindows {
  readonly list: TabFrame2<LegionList>;
  readonly founding: TabFrame2<LegionCreate>;
  readonly hall: TabFrame2<LegionHall>;
  readonly info: TabFrame2<LegionInfo>;
  readonly ranking: TabFrame2<LegionRank>;
  readonly tasks: TabFrame2<LegionTask>;
  readonly help: TabFrame2<LegionHelp>;
  readonly details: LegionMember;
  readonly manager: LegionManager;
  readonly appoint: LegionAppoint;
  readonly nameEditor: LegionModifyName;
  readonly aimEditor: LegionModifyAim;
  readonly flags = new LegionFlag(id => this.#takeFlag(id));
  readonly log = new LegionRecord();

  constructor(private readonly module: LegionModule) {
    this.list = framed('apply', new LegionList(module), UI.UI_LEGION_LIST);
    this.founding = framed('create', new LegionCreate(module), UI.UI_LEGION_CREATE);
    this.hall = framed('hall', new LegionHall(module));
    this.info = framed('manager', new LegionInfo(module));
    this.ranking = framed('rank', new LegionRank(module));
    this.tasks = framed('task', new LegionTask(module), UI.UI_LEGION_TASK);
    this.help = framed('help', new LegionHelp(module));
    this.details = new LegionMember(module);
    this.manager = new LegionManager(module);
    this.appoint = new LegionAppoint(module);
    this.nameEditor = new LegionModifyName(module);
    this.aimEditor = new LegionModifyAim(module);
  }

  closeAll(): void {
    const { list, founding, hall, info, ranking, tasks, help, details, manager, appoint, flags, log } = this;
    const frames = [list, founding, hall, info, ranking, tasks, help];
    for (const window of [details, manager, appoint, flags, log, this.nameEditor, this.aimEditor, ...frames]) {
      window.removeSelf();
    }
  }

  showGuild(record: GuildMain_C): void {
    this.hall.panelView.dataSource = this.info.panelView.dataSource = record;
  }

  openList(): void {
    putOnTop(this.list);
    this.module.onCorpsList_S();
  }

  openFounding(): void {
    putOnTop(this.founding);
  }

  openDetails(guild: GuildQuery_C): void {
    bringUp(this.details).dataSource = guild;
  }

  openHall(): void {
    putOnTop(this.hall);
    this.module.onCorpsMessage_S();
    this.module.onCorpsMemberList_S();
  }

  /** The player's own record may have changed, too. */
  showMembers(members: readonly MemberVO[]): void {
    this.hall.panelView.showMembers(members);
    if (this.manager.onStage) this.openManager();
  }

  openManager(): void {
    const own = this.module.myLegionInfo?.lists.find(({ id }) => id === GameData.roleUUID);
    if (own) bringUp(this.manager).dataSource = own;
  }

  openAppoint(member: MemberVO): void {
    putOnTop(this.appoint).dataSource = member;
  }

  openInfo(): void {
    putOnTop(this.info);
  }

  openLog(entries: readonly GuildActionVO[]): void {
    bringUp(this.log).dataSource = entries;
  }

  editName(kind: NameKind): void {
    if (checkPosition(LegionConfig.LEADER)) putOnTop(this.nameEditor).dataSource = kind;
  }

  editAim(kind: AimKind): void {
    if (checkPosition(LegionConfig.VICE_LEADER)) putOnTop(this.aimEditor).dataSource = kind;
  }

  /** For a guild that is being founded, or for its leader. */
  openFlagSelect(): void {
    if (GameData.roleVO.corpsId && !checkPosition(LegionConfig.LEADER)) return;
    putOnTop(this.flags);
    this.module.askFor({}, Cmd.GuildFlag_S, this.flags);
  }

  openRanking(): void {
    putOnTop(this.ranking);
    this.module.askFor({}, Cmd.GuildRanking_S, this.ranking);
  }

  openTasks(): void {
    putOnTop(this.tasks);
    this.module.onGuildTaskMain_S();
  }

  openHelp(): void {
    putOnTop(this.help);
    this.module.askFor({}, Cmd.GuildAssistMain_S, this.help);
  }

  #takeFlag(flag: number): void {
    if (this.founding.onStage) return void this.founding.panelView.showFlag(flag);
    this.module.moduleUI!.imgFlag.skin = this.hall.panelView.imgFlag.skin = flagOf({ flag });
    this.module.sendSocketMessage({ flag }, Cmd.GuildChange_S);
  }
}
