import { entriesOf } from '#core/resources/rows';
import { ItemConfig } from '#data/items/ItemConfig';
import { ClientConst } from '#tables/ClientConst';
import { type CompanionRow, DaoLvConfig } from '../DaoLvConfig';
import { headOf } from '../daoLvRules';
import { DaoLvMaybePanelUI } from './ui/DaoLvMaybePanelUI';

/** What can be found at a place, and whom one may meet there. */
export class DaoLvMaybePanel extends DaoLvMaybePanelUI {
  showInfo(row: CompanionRow): void {
    const isOpen = DaoLvConfig.getInstance().checkOpen(row.id);
    const items = ItemConfig.getInstance();
    this._list1.array = entriesOf(row.locationReward).map(([, ...item]) => items.getItemVoByStr(item.join()));
    this.txt_name.text = row.name;
    this.head.skin = headOf(row);
    this.img_mask.visible = !isOpen;
    this.txt_mapName.text = isOpen ? row.locationName : '未解锁';
    this.txt_mapName.color = isOpen ? '#fbf9fa' : ClientConst.RED;
  }
}
