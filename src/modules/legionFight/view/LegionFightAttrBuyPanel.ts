import { inUnits } from '#core/text/wording';
import { GameData } from '#data/GameData';
import { DOUBLE_TAP_MS } from '#engine';
import { ModuleCommand } from '#tables/ModuleCommand';
import { Arrivals } from '#ui/layers/Arrivals';
import { LegionFightConfig } from '../LegionFightConfig';
import type { LegionFightModule } from '../LegionFightModule';
import { shareOf } from '../warRules';
import { LegionFightAttrBuyItem } from './LegionFightAttrBuyItem';
import { LegionFightAttrBuyPanelUI } from './ui/LegionFightAttrBuyPanelUI';

/** The bonuses of which the player may buy one for his attack. */
export class LegionFightAttrBuyPanel extends LegionFightAttrBuyPanelUI {
  constructor(module: LegionFightModule) {
    super();
    this._list.cell = LegionFightAttrBuyItem;
    this._list.onButton(
      cell => cell.btn_buy,
      ({ id, price }) => {
        // It comes up by itself. A tap that was meant for what it covers must not pay.
        if (Arrivals.isNew(this, DOUBLE_TAP_MS)) return;
        if (GameData.roleVO.diamonds < price) module.dispatch(ModuleCommand.OPEN_RECHARGE_TIPS);
        else module.onLegionFightBuyAttr_S(id);
      },
    );
  }

  protected override onData(): void {
    const { bloodNum, bloodMax } = this.dataSource;
    this._list.array = LegionFightConfig.getInstance().buyAttrDic;
    this.lifeBar.show(shareOf(bloodNum, bloodMax), 1, `${inUnits(bloodNum)}/${inUnits(bloodMax)}`);
  }
}
