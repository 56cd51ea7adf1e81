import { inUnits } from '#core/text/wording';
import { showStageOrTitle } from '#ui/rows/showStageOrTitle';
import { badgeOf } from '../guildRules';
import { LegionMemberRenderUI } from './ui/LegionMemberRenderUI';

/** A member of any guild. */
export class LegionMemberRender extends LegionMemberRenderUI {
  protected override onData(): void {
    const { id, head, job, name, stage, power } = this.dataSource;
    this.portrait.show(head, id);
    this.imgPosition.skin = badgeOf(job);
    this.txtName.text = name;
    this.fontPower.text = `战力 ${inUnits(power)}`;
    showStageOrTitle(this, stage);
  }
}
