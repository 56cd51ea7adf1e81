import { data, image, layout } from '#engine';
import type { PropsVO } from '#proto';
import { itemGrid } from '#ui/items/parts';

export class OptionalGiftCellUI extends layout(
  { width: 106, height: 106 },
  data<{ readonly item: PropsVO | undefined; readonly isTicked?: boolean }>(),
  itemGrid('grid', { x: 4, y: 4, mouseEnabled: false }),
  image('imgEmpty', { skin: 'itemRes/img_itemAdd.png', centerX: 0, centerY: 0 }),
  image('selectBox', { skin: 'common/img_select.png', sizeGrid: '10,10,10,10', width: 106, height: 106 }),
) {}
