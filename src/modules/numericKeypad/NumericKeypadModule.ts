import { ModuleCommand } from '#tables/ModuleCommand';
import { BaseModule } from '../base/BaseModule';
import type { KeypadEntry } from './KeypadEntry';
import { NumericKeypad } from './view/NumericKeypad';

const PLACE = { x: 0, y: 76 };

/** Lends a keypad to windows in which the player types a count. */
export class NumericKeypadModule extends BaseModule<NumericKeypad> {
  #entry: KeypadEntry | undefined;

  protected override initListeners(): void {
    this.addMessageListener(ModuleCommand.OPEN_NUMERIC_KEYPAD, this.show);
    this.addMessageListener(ModuleCommand.CLOSE_NUMERIC_KEYPAD, this.close);
  }

  protected override onInit(): void {
    this.UIResUrls = ['res/ui/numericKeypad.json'];
  }

  /** Opens it for a count, in the window that asks. */
  override show(entry?: KeypadEntry | null): void {
    this.close();
    if (!entry?.parent) return;
    this.#entry = entry;
    this.parentLayer = entry.parent;
    super.show();
  }

  protected override onActive(): void {
    this.moduleUI ??= new NumericKeypad();
  }

  protected override onOpen(): void {
    const { x, y } = { ...PLACE, ...this.#entry };
    this.moduleUI!.move(x, y).dataSource = this.#entry;
  }

  /** It may have left with its window, which must not bring it back. */
  protected override onClose(): void {
    const keypad = this.moduleUI!;
    keypad.removeSelf();
    keypad.dataSource = this.#entry = undefined;
    this.dispatch(ModuleCommand.NUMERIC_KEY_PAD_CLOSE);
  }
}
