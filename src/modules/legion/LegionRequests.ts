import { GameData } from '#data/GameData';
import { LegionConfig } from '#data/guild/LegionConfig';
import type { GuildCreate_S } from '#proto';
import { Cmd } from '#tables/Cmd';
import { BaseModule } from '../base/BaseModule';
import type { LegionWindows } from './LegionWindows';
import type { LegionMainView } from './view/LegionMainView';

/** The `type` of an application and of its reply. Any higher one admits at once. */
export const Application = { WITHDRAWN: 0, RECORDED: 1 } as const;

/** What `GuildTaskGet_S` claims. */
export const TaskClaim = { BOX: 0, TASK: 1, VIDEO: 2 } as const;

/** What the guild's windows ask of the server. */
export abstract class LegionRequests extends BaseModule<LegionMainView> {
  abstract readonly windows: LegionWindows;
  /** The details of the own guild were asked for. Its hall asks for the same, to show its members. */
  protected wantsOwnDetails = false;

  onCorpsList_S(): void {
    this.askFor({}, Cmd.GuildSelectMain_S);
  }

  onCorpsMessage_S(): void {
    this.askFor({}, Cmd.GuildMain_S);
  }

  onGuildQuery_S(id: number): void {
    this.wantsOwnDetails ||= id === GameData.roleVO.corpsId;
    this.askFor({ id }, Cmd.GuildQuery_S, this.windows.details);
  }

  onCorpsMemberList_S(): void {
    this.wantsOwnDetails = false;
    this.askFor({ id: GameData.roleVO.corpsId }, Cmd.GuildQuery_S);
  }

  onCorpsCreate_S(guild: GuildCreate_S): void {
    this.sendOnce(guild, Cmd.GuildCreate_S, Cmd.GuildCreate_C);
  }

  onCorpsApply_S(id: number): void {
    this.sendOnce({ id, type: Application.RECORDED }, Cmd.GuildPutIn_S, Cmd.GuildPutIn_C);
  }

  onCorpsCancelApply_S(id: number): void {
    this.sendOnce({ id, type: Application.WITHDRAWN }, Cmd.GuildPutIn_S, Cmd.GuildPutIn_C);
  }

  onGuildRandom_S(): void {
    this.sendOnce({}, Cmd.GuildRandom_S, Cmd.GuildRandom_C);
  }

  onGuildChangeName_S(name: string): void {
    this.sendOnce({ name }, Cmd.GuildChangeName_S, Cmd.GuildChangeName_C);
  }

  /** The server takes all three texts at once: those that do not change come from the kept record. */
  onCorpsRewriteBulletin_S(changes: { notice?: string; declaration?: string; vx?: string }): void {
    const kept = LegionConfig.getInstance().mainMesg;
    if (!kept?.guild) return;
    const { notice = kept.guild.notice, declaration = kept.declaration, vx = kept.vx } = changes;
    this.sendSocketMessage({ notice, declaration, vx }, Cmd.GuildChange_S);
  }

  onCorpsAppoint_S(targetId: string, Job: number): void {
    this.sendSocketMessage({ targetId, Job }, Cmd.GuildJobChange_S);
  }

  onGuildExpel_S(id: string): void {
    this.sendSocketMessage({ id }, Cmd.GuildExpel_S);
  }

  onGuildQuit_S(dissolves: boolean): void {
    this.sendOnce({ dissolution: Number(dissolves) }, Cmd.GuildQuit_S, Cmd.GuildQuit_C);
  }

  onGuildAction_S(): void {
    this.askFor({}, Cmd.GuildAction_S, this.windows.log);
  }

  onGuildTaskMain_S(): void {
    this.askFor({}, Cmd.GuildTaskMain_S, this.windows.tasks);
  }

  onGuildTaskGet_S(id: number, claim: number): void {
    this.sendOnce({ id, num: claim }, Cmd.GuildTaskGet_S, Cmd.GuildTaskGet_C);
  }

  onGuildAssist_S(userId: string): void {
    this.sendOnce({ userId }, Cmd.GuildAssist_S, Cmd.GuildAssist_C);
  }
}
