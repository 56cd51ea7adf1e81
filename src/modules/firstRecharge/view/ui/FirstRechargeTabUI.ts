import { data, image, label, layout } from '#engine';
import { itemGrid } from '#ui/items/parts';
import type { Tier } from '../../firstRechargeRules';

export class FirstRechargeTabUI extends layout(
  { width: 104, height: 128 },
  data<Tier>(),
  itemGrid('item', { x: 10, y: 10, mouseEnabled: false }),
  image('selectBox', { skin: 'common/img_select.png', sizeGrid: '10,10,10,10', x: 5, y: 5, width: 94, height: 94 }),
  label('txt_name', { y: 102, width: 104, align: 'center', fontSize: 20, color: '#f7e6b5' }),
) {}
