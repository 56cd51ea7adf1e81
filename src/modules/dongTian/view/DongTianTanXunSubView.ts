import type { DongTianModule } from '../DongTianModule';
import { isMe } from '../landRules';
import { DongTianTanXunItem } from './DongTianTanXunItem';
import { DongTianTanXunSubViewUI } from './ui/DongTianTanXunSubViewUI';

const ROW = 140;
const BELOW = 13;

/** A section of the lands to visit, as high as they are. */
export class DongTianTanXunSubView extends DongTianTanXunSubViewUI {
  readonly #emptyHeight = this.height;

  constructor(title: string, module: DongTianModule) {
    super();
    this.txt_title.text = title;
    this._list.cell = DongTianTanXunItem;
    this._list.onButton(
      row => row.btn_go,
      land => module.goTo(land.userId),
    );
  }

  protected override onData(): void {
    const lands = this.dataSource.filter(({ userId }) => !isMe(userId));
    this._list.array = lands;
    this._list.height = ROW * lands.length;
    this.imgEmpty.visible = !lands.length;
    this.height = lands.length ? this._list.y + this._list.height + BELOW : this.#emptyHeight;
  }
}
