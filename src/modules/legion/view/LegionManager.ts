import { catalogText } from '#core/globals';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { FunctionConst } from '#tables/FunctionConst';
import { SingleAlert } from '#ui/messages/SingleAlert';
import { badgeOf, GuildText, isLeader } from '../guildRules';
import type { LegionModule } from '../LegionModule';
import { LegionManagerUI } from './ui/LegionManagerUI';

/** What a member can do about his guild: read about it, and leave or dissolve it. */
export class LegionManager extends LegionManagerUI {
  readonly #question = new SingleAlert(this);

  constructor(private readonly module: LegionModule) {
    super();
    this.btnInfo.clickHandler = () => module.windows.openInfo();
    this.btnAction.clickHandler = () => module.onGuildAction_S();
    this.btnDissolution.clickHandler = () => this.#askToLeave();
  }

  protected override onData(): void {
    const { head, name, job } = this.dataSource;
    this.portrait.show(head);
    this.imgPosition.skin = badgeOf(job);
    this.lblName.text = name;
    this.btnDissolution.label = isLeader() ? '解散帮派' : '退出帮派';
  }

  #askToLeave(): void {
    const dissolves = isLeader();
    if (dissolves && FuncOpenManager.getInstance().checkFuncOpen(FunctionConst.FUNCTION_LEGION_XIE_LI)) {
      this.#question.show('活动期间，无法解散帮派', { twoButtons: false });
      return;
    }
    const text = catalogText(dissolves ? GuildText.ASK_DISSOLVE : GuildText.ASK_LEAVE);
    this.#question.show(text, { yesHandler: () => this.module.onGuildQuit_S(dissolves) });
  }
}
