import type { ItemVO } from '#data/items/ItemVO';
import { button, data, image, input, label, layout } from '#engine';
import { itemGrid } from '#ui/items/parts';

const name = { x: 124, width: 416, mouseEnabled: false };
const step = { y: 66, width: 44, height: 44 };

export class OptionalPropItemUI extends layout(
  { width: 560, height: 130 },
  data<ItemVO>(),
  image('', { skin: 'common/img_itemBg.png', sizeGrid: '30,30,30,30', left: 0, right: 0, top: 0, bottom: 0 }),
  itemGrid('item', { x: 22, y: 23, width: 84, height: 84 }),
  label('lblName', { ...name, y: 20, font: 'KaiTi', fontSize: 25 }),
  label('lblOwner', { ...name, y: 44, fontSize: 23 }),
  button('btnmin', { ...step, skin: 'common/btn_min.png', x: 124 }),
  button('btnDel', { ...step, skin: 'common/btn_rec.png', x: 176 }),
  input('txtNum', {
    skin: 'common/img_numBg.png',
    x: 228,
    y: 68,
    width: 120,
    height: 40,
    fontSize: 27,
    align: 'center',
    editable: false,
  }),
  button('btnAdd', { ...step, skin: 'common/btn_add.png', x: 356 }),
  button('btnmax', { ...step, skin: 'common/btn_max.png', x: 408 }),
) {}
