import type { DongTianModule } from '../DongTianModule';
import { DongTianRecordItem } from './DongTianRecordItem';
import { DongTianRecordPanelUI } from './ui/DongTianRecordPanelUI';

/** The log of what the player has collected, and what was taken from him. */
export class DongTianRecordPanel extends DongTianRecordPanelUI {
  constructor(module: DongTianModule) {
    super();
    this._list.cell = DongTianRecordItem;
    this._list.onButton(
      row => row.btn_go,
      entry => module.goTo(entry.userId),
    );
  }

  protected override onData(): void {
    this._list.array = this.dataSource;
    this.imgEmpty.visible = !this.dataSource.length;
  }
}
