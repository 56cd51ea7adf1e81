import { ItemConfig } from '#data/items/ItemConfig';
import { data, label, layout } from '#engine';
import type { DTUserItemVO } from '#proto';
import { itemGrid } from '#ui/items/parts';

const FULL_SIZE = 99;

/** A treasure with its level. */
export class DongTianGrid extends layout(
  { width: 70, height: 70 },
  data<DTUserItemVO>(),
  itemGrid('item', { scaleX: 0.7, scaleY: 0.7, mouseEnabled: false, mouseAbled: false }),
  label('txt_level', { right: 8, bottom: 6, fontSize: 22, color: '#fbf9fa', stroke: 2, strokeColor: '#000000' }),
) {
  /** As large as other item cells. */
  set large(on: boolean) {
    if (!on) return;
    this.size(FULL_SIZE, FULL_SIZE);
    this.item.scaleX = this.item.scaleY = 1;
  }

  show(templateId: number | undefined, level: number): void {
    const item = templateId ? ItemConfig.getInstance().itemVO(templateId) : undefined;
    this.item.showItem(item?.bigType ? item : null, { showNum: false, showClickTip: false });
    this.txt_level.text = level > 0 ? `${level}级` : '';
  }

  protected override onData(): void {
    const { tid, level } = this.dataSource;
    this.show(tid, level);
    this.txt_level.text = `${level}级`;
  }
}
