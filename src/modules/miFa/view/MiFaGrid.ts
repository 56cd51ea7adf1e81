import { ItemConfig } from '#data/items/ItemConfig';
import { MiFaConfig } from '#data/skills/MiFaConfig';
import { sealItemOf } from '../miFaRules';
import { MiFaGridUI } from './ui/MiFaCellsUI';

/** A stack of seals. */
export class MiFaGrid extends MiFaGridUI {
  protected override onData(): void {
    const { id, num } = this.dataSource;
    const quality = MiFaConfig.getInstance().yinJiDic.get(id)?.quality ?? 0;
    const item = sealItemOf(id);
    this.grid.showItem(item && Object.assign(item, { quality }), { type: 1, num });
    this.txt_name.text = item?.name ?? '';
    this.txt_name.color = ItemConfig.getQualityColor(quality);
  }
}
