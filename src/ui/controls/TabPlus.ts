import { type Button, TabBar } from '#engine';
import { ButtonPlus } from './ButtonPlus';

/** A tab bar whose tabs may have pictures for labels. */
export class TabPlus extends TabBar {
  declare labelStateNum: number | undefined;
  declare labelLayout: string | undefined;
  declare labelLeading: number | undefined;
  declare labelSkinPadding: string | undefined;
  static {
    this.passOn(['labelStateNum', 'labelLayout', 'labelLeading', 'labelSkinPadding']);
  }

  #labelSkin = '';

  /** One picture for each tab, joined by commas. Setting them gives the bar as many tabs, without words. */
  get labelSkin(): string {
    return this.#labelSkin;
  }
  set labelSkin(value: string) {
    if (value === this.#labelSkin) return;
    this.#labelSkin = value;
    this.labels = value ? value.split(',').map(() => '') : [];
  }

  protected override makeItem(): Button {
    return new ButtonPlus();
  }

  protected override styleItem(item: ButtonPlus, index: number): void {
    super.styleItem(item, index);
    if (this.#labelSkin) item.labelSkin = this.#labelSkin.split(',')[index] ?? '';
  }
}
