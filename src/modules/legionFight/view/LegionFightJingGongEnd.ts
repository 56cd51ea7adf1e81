import { DispatchManager } from '#core/schedule/DispatchManager';
import { ModuleCommand } from '#tables/ModuleCommand';
import { showItemIcon } from '#ui/items/showItemIcon';
import { LegionFightConfig } from '../LegionFightConfig';
import { signed } from '../warRules';
import { showOwnFigure } from './showOwnFigure';
import { LegionFightJingGongEndUI } from './ui/LegionFightJingGongEndUI';

/** What a whole attack has brought. */
export class LegionFightJingGongEnd extends LegionFightJingGongEndUI {
  constructor() {
    super();
    showItemIcon(this.icon, LegionFightConfig.getInstance()._gxItemVO);
    this.on('leave', this, () => DispatchManager.dispatchEventN(ModuleCommand.LEGION_FIGHT_END_REFRESH));
  }

  protected override onData(): void {
    const { num, serverName, legionName, legionNum, point, otherPoint, item } = this.dataSource;
    showOwnFigure(this.bodySp);
    this.txt_lianSheng.text = num;
    this.txt_desc.text = `你本次天下无双，成功击败【${serverName}】${legionName}帮派${legionNum}名成员`;
    this.txt_myPoint.text = `我方积分:${signed(point)}`;
    this.txt_otherPoint.text = `敌方帮派积分:${signed(otherPoint)}`;
    this.txt_gx.text = `+${item?.count ?? 0}`;
  }
}
