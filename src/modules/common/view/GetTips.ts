import { TimerManager } from '#core/schedule/TimerManager';
import type { ItemVO } from '#data/items/ItemVO';
import { GetTipsUI } from './ui/GetTipsUI';

const COUNT_DOWN = 'getTipsAutoClose';
const SECONDS = 3;
const PLAIN_TIP = '挑战阁主额外获得以下道具';

/** Shows for a few seconds what the player got on top of a reward. */
export class GetTips extends GetTipsUI {
  constructor() {
    super();
    this.itembox.showName = true;
    this.on('enter', this, this.#startCountDown).on('leave', this, this.#stopCountDown);
  }

  showItems(items: readonly ItemVO[], tip = PLAIN_TIP): void {
    this.lblTip.text = tip;
    this.itembox.dataSource = items;
  }

  #startCountDown(): void {
    this.#showSeconds(SECONDS);
    TimerManager.startCountDown(COUNT_DOWN, SECONDS, this, this.#showSeconds, this.removeSelf);
  }

  #stopCountDown(): void {
    TimerManager.stopCoundDown(COUNT_DOWN);
  }

  #showSeconds(seconds: number): void {
    this.lblCloseCountDown.text = `${seconds}秒后自动关闭`;
  }
}
