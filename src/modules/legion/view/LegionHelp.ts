import type { LegionModule } from '../LegionModule';
import { LegionHelpRender } from './LegionHelpRender';
import { LegionHelpUI } from './ui/LegionHelpUI';

/** The members' requests for help, those first that the player can still meet. */
export class LegionHelp extends LegionHelpUI {
  constructor(module: LegionModule) {
    super();
    this.list.cell = LegionHelpRender;
    this.list.onButton(
      row => row.btnHelp,
      ({ userId }) => module.onGuildAssist_S(userId),
    );
  }

  protected override onData(): void {
    this.list.array = [...this.dataSource].sort((a, b) => a.state - b.state || a.time - b.time);
    this.imgKong.visible = !this.dataSource.length;
  }
}
