import { notice1 } from '#core/globals';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { FaBaoConfig } from '#data/growth/FaBaoConfig';
import { ModuleCommand } from '#tables/ModuleCommand';
import type { FaBaoModule } from '../FaBaoModule';
import { FaBaoGongMingItem } from './FaBaoGongMingItem';
import { FaBaoGongMingUI } from './ui/FaBaoGongMingUI';

/** All resonances, first those that wait for the player. */
export class FaBaoGongMingPanel extends FaBaoGongMingUI {
  constructor(module: FaBaoModule) {
    super();
    this._list.cell = FaBaoGongMingItem;
    this._list.onButton(
      row => row.btn_xiang,
      group => DispatchManager.dispatchEventN(ModuleCommand.FA_BAO_SHOW_GM_ADD, group),
    );
    this._list.onButton(
      row => row.btn_jh,
      ({ bool, level, pzVO }) => {
        if (bool) module.onFabaoGongMing_S(pzVO.id);
        else notice1(`${level ? '升级' : '激活'}条件尚未达成`);
      },
    );
  }

  showInfo(): void {
    this._list.array = FaBaoConfig.getInstance().gmDataArr;
  }
}
