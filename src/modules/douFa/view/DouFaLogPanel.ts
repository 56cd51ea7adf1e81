import type { DoufaLogList_C } from '#proto';
import type { DouFaModule } from '../DouFaModule';
import { DouFaLogItem } from './DouFaLogItem';
import { DouFaLogPanelUI } from './ui/DouFaLogPanelUI';

/** The player's last duels. */
export class DouFaLogPanel extends DouFaLogPanelUI {
  constructor(module: DouFaModule) {
    super();
    this._list.cell = DouFaLogItem;
    this._list.onButton(
      row => row.btn_fight,
      fight => module.revenge(fight),
    );
  }

  showInfo({ list: fights }: DoufaLogList_C): void {
    this._list.array = fights;
    this.imgEmpty.visible = !fights.length;
  }
}
