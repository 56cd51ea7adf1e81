import { flagOf } from '../guildRules';
import { LegionFlagRenderUI } from './ui/LegionFlagRenderUI';

/** A flag to choose. */
export class LegionFlagRender extends LegionFlagRenderUI {
  protected override onData(): void {
    const { row, have, isInUse } = this.dataSource;
    this.imgFlag.skin = flagOf({ flag: row.id });
    this.imgLock.visible = !have;
    this.imgUse.visible = isInUse;
  }
}
