import type { View } from '#engine';
import { CombinationSwitchUI, type ShownCombination } from './ui/CombinationUI';

export interface SwitchOptions {
  /** Holds the pictures of the numbers: "img_1.png". */
  readonly folder: string;
  /** Shows one place of a combination. */
  readonly cell: new () => View;
  readonly combinations: () => readonly ShownCombination[];
  readonly choose: (number: number) => void;
}

/** Lists the player's combinations, and lets him carry another one. */
export class CombinationSwitch extends CombinationSwitchUI {
  constructor(private readonly options: SwitchOptions) {
    super();
    this._list.renderHandler = row => {
      const { number, isActive, places } = row.dataSource;
      row.rank.skin = `${options.folder}/img_${number}.png`;
      row.txt_now.visible = isActive;
      row.btn_xieDai.visible = !isActive;
      Object.assign(row._list, { cell: options.cell, repeatX: places.length, array: places });
    };
    this._list.onButton(
      row => row.btn_xieDai,
      ({ number }) => options.choose(number),
    );
    this.on('enter', this, this.showInfo);
  }

  showInfo(): void {
    this._list.array = [...this.options.combinations()].sort((a, b) => a.number - b.number);
  }
}
