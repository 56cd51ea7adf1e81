import { green } from '#core/text/wording';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { AssistState, badgeOf } from '../guildRules';
import { LegionHelpRenderUI } from './ui/LegionHelpRenderUI';

/** A member who asks for help with an upgrade. */
export class LegionHelpRender extends LegionHelpRenderUI {
  protected override onData(): void {
    const { userId, head, job, name, level, extent, state } = this.dataSource;
    this.portrait.show(head, userId);
    this.imgPosition.skin = badgeOf(job);
    this.lblName.text = name;
    this.lblDes.text = `${level}级藏兵阁升级中，快来相助！`;
    this.lblHelpNum.text = `已被协助${green(`${extent}/10次`)}`;
    this.imgHasHelp.visible = state === AssistState.HELPED;
    Object.assign(this.btnHelp, { visible: state !== AssistState.HELPED, disabled: state === AssistState.CLOSED });
    RedPointUtil.showRedOn(this.btnHelp, state === AssistState.OPEN);
  }
}
