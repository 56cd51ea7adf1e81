import { AnQiConfig } from '#data/growth/AnQiConfig';
import { AnQiTuJianSubItem } from './AnQiTuJianSubItem';
import { AnQiTuJianSubViewUI } from './ui/AnQiTuJianSubViewUI';

const TITLE_HEIGHT = 34;
const ROW_HEIGHT = 128;

/** The weapons of one quality in the handbook. */
export class AnQiTuJianSubView extends AnQiTuJianSubViewUI {
  constructor(
    readonly quality: number,
    title: string,
  ) {
    super();
    this.txt_name.text = title;
    this._list.cell = AnQiTuJianSubItem;
  }

  showInfo(type: number): void {
    const weapons = AnQiConfig.getInstance().onGetTuJianData(type, this.quality);
    const rows = Math.ceil(weapons.length / this._list.repeatX);
    this._list.visible = rows > 0;
    this._list.repeatY = Math.max(rows, 1);
    this._list.array = weapons;
    this.height = TITLE_HEIGHT + ROW_HEIGHT * rows;
  }
}
