import { DongTianData } from '#data/home/DongTianData';
import { ItemConfig } from '#data/items/ItemConfig';
import { chosenPlace, isDiscovered } from '../landRules';
import { DongTianAutoSetItemUI } from './ui/DongTianAutoSetItemUI';

/** Whether the manager collects a treasure, and from which level on. Each change is saved at once. */
export class DongTianAutoSetItem extends DongTianAutoSetItemUI {
  constructor() {
    super();
    this.btn_check.on('click', this, this.#save);
    this.combox.selectHandler = place => place >= 0 && this.#save();
  }

  protected override onData(): void {
    const treasure = this.dataSource;
    const name = ItemConfig.getInstance().itemVO(treasure.tid)?.name ?? '';
    // New entries take the choice away, which is nothing to save.
    this.combox.intSelectIndex = -1;
    this.combox.labels = treasure.dataArr.map(({ lv }) => `${lv}级`);
    this.combox.intSelectIndex = chosenPlace(treasure);
    this.btn_check.selected = DongTianData.getInstance().getSelectIndex(treasure.tid).check;
    this.btn_check.label = this.txt_name.text = name;
    this.btn_check.visible = isDiscovered(treasure);
    this.lock.visible = !this.btn_check.visible;
  }

  #save(): void {
    DongTianData.getInstance().changeSet(this.dataSource.tid, this.btn_check.selected, this.combox.selectedIndex);
  }
}
