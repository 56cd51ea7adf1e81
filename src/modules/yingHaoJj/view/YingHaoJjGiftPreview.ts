import { ItemConfig } from '#data/items/ItemConfig';
import { image, label, layout } from '#engine';
import type { PropsVO } from '#proto';
import { look } from '#ui/controls/look';
import { itemGridHBox } from '#ui/items/parts';
import { bringUp } from '#ui/layers/bringUp';

/** What a box may hold. A click beside it closes it. */
export class YingHaoJjGiftPreview extends layout(
  { width: 598, height: 230, centerX: 0, centerY: -180 },
  image('', look.row),
  label('', { text: '每个箱子可随机获得一份奖励', centerX: 0, y: 26 }),
  itemGridHBox('_list', { type: 2, space: 24, showName: true, align: 'center', x: 24, y: 76, width: 550, height: 130 }),
) {
  showInfo(items: readonly PropsVO[]): void {
    this._list.dataSource = ItemConfig.getInstance().getItemVoByPropsVOs(items);
    if (items.length) bringUp(this);
  }
}
