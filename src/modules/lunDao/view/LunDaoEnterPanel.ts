/*
 * Shows the tournament's time, its rewards and a countdown, and closes when the countdown ends or
 * the player goes to the tournament.
 */
import { TimeUtil } from '#core/text/TimeUtil';
import { openById } from '#data/openById';
import type { LunDaoPop_C } from '#proto';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { silenceToday } from '../invitation';
import { LunDaoEnterPanelUI } from './ui/LunDaoEnterPanelUI';

/** Invites the player to the tournament that runs. It needs none of the tournament's pictures. */
export class LunDaoEnterPanel extends LunDaoEnterPanelUI {
  constructor() {
    super();
    this.txt_downTime.format = seconds => `进行中${TimeUtil.getTime9(seconds)}`;
    this.txt_downTime.endHandler = () => this.removeSelf();
    this.btn_go.on('click', this, this.#go);
    // Hangs on 'leave' and not on the button, because the countdown can take the panel off too.
    this.on('leave', this, this.#end);
  }

  showInfo({ time, endTime, props }: LunDaoPop_C): void {
    this.txt_time.text = time;
    this._list.dataSource = props;
    // An end time of 0 or less becomes 1, so the countdown starts with something left to count.
    this.txt_downTime.countDown(Math.max(endTime, 1));
  }

  #go(): void {
    this.removeSelf();
    openById(FunctionUIConst.UI_LUN_DAO);
  }

  #end(): void {
    this.txt_downTime.stop();
    silenceToday(this.btn_check.selected);
  }
}
