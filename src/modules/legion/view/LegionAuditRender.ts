import { inUnits } from '#core/text/wording';
import { textDefaults } from '#engine';
import { showStageOrTitle } from '#ui/rows/showStageOrTitle';
import { LegionAuditRenderUI } from './ui/LegionAuditRenderUI';

const OFFLINE = '#9aa3a3';

/** Somebody who wants to join. */
export class LegionAuditRender extends LegionAuditRenderUI {
  protected override onData(): void {
    const { id, head, name, stage, power, offline } = this.dataSource;
    this.portrait.show(head, id);
    this.txtName.text = name;
    this.txtName.color = Number(offline) > 0 ? OFFLINE : textDefaults.color;
    this.fontPower.text = `战力 ${inUnits(power)}`;
    showStageOrTitle(this, stage);
  }
}
