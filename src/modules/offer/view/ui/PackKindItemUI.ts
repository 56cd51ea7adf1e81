import { data, image, label, layout } from '#engine';
import { itemGrid } from '#ui/items/parts';

export class PackKindItemUI extends layout(
  { width: 84, height: 123 },
  data<{ readonly type: number; readonly name: string; readonly propsId: number }>(),
  itemGrid('item', { x: 5, y: 8, scaleX: 0.75, scaleY: 0.75, mouseEnabled: false }),
  image('selectBox', { skin: 'common/img_select.png', sizeGrid: '10,10,10,10', y: 3, width: 84, height: 84 }),
  label('txt_name', { y: 92, width: 84, align: 'center', fontSize: 20, color: '#f7e6b5' }),
) {}
