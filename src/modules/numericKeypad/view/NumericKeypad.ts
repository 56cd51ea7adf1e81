import { DispatchManager } from '#core/schedule/DispatchManager';
import { ModuleCommand } from '#tables/ModuleCommand';
import { NumericKeypadUI } from './ui/NumericKeypadUI';

const MOST = 9_999_999_999;

/** Ten digits on which the player types a count. */
export class NumericKeypad extends NumericKeypadUI {
  constructor() {
    super();
    for (let digit = 0; digit < 10; digit++)
      this.childNamed(`btnNum${digit}`)?.on('click', this, this.#append, [digit]);
    this.btnDelete.on('click', this, this.#deleteLast);
    this.btnSure.on('click', this, this.removeSelf);
  }

  #append(digit: number): void {
    const num = this.dataSource?.num ?? 0;
    this.#write(num > 0 ? Number(`${num}${digit}`) : digit);
  }

  #deleteLast(): void {
    this.#write(Number(`${this.dataSource?.num ?? 0}`.slice(0, -1)) || 0);
  }

  #write(num: number): void {
    const entry = this.dataSource;
    if (!entry) return;
    entry.num = Math.min(num, entry.maxNum || MOST);
    DispatchManager.dispatchEventN(ModuleCommand.NUMERIC_KEYPAD_CHANGE, entry.num);
  }
}
