import type { ExamineVO, GuildPutInList_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import { LegionAudit } from './view/LegionAudit';

const Verdict = { REFUSE: 0, ADMIT: 1, REFUSE_ALL: 2 } as const;

/** Those who want to join the guild, and the rules by which the leader lets them apply. */
export class LegionAuditModule extends BaseModule<LegionAudit> {
  /** Whom the last verdict was about. */
  #judged = '';

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/legion.json', 'proto/Guild.proto'];
  }

  protected override onActive(): void {
    this.moduleUI ??= new LegionAudit(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.GuildPutInList_C, this.onGuildPutInList_C);
    this.addSocketListener(Cmd.GuildPutInExamine_C, this.onGuildPutInExamine_C);
    this.keepFresh(this.onGuildPutInList_S);
  }

  judge(userId: string, admits: boolean): void {
    const examine = admits ? Verdict.ADMIT : Verdict.REFUSE;
    if (this.sendOnce({ userId, examine }, Cmd.GuildPutInExamine_S, Cmd.GuildPutInExamine_C)) this.#judged = userId;
  }

  refuseAll(): void {
    this.sendOnce({ userId: '', examine: Verdict.REFUSE_ALL }, Cmd.GuildPutInExamine_S, Cmd.GuildPutInExamine_C);
  }

  onGuildPutInChange_S(vo: ExamineVO): void {
    this.sendSocketMessage({ vo }, Cmd.GuildPutInChange_S);
  }

  /** The next one moves up at once, for a leader who judges many. The guild may have a member more. */
  private onGuildPutInExamine_C(): void {
    const applicants = this.moduleUI!.dataSource;
    applicants.list = applicants.list.filter(({ id }) => id !== this.#judged);
    this.onGuildPutInList_C(applicants);
    this.onGuildPutInList_S();
    this.askFor({}, Cmd.GuildMain_S);
  }

  private onGuildPutInList_S(): void {
    this.askFor({}, Cmd.GuildPutInList_S);
  }

  private onGuildPutInList_C(reply: GuildPutInList_C): void {
    this.moduleUI!.dataSource = reply;
  }
}
