import { image, label, layout } from '#engine';
import { look } from '#ui/controls/look';
import { itemGrid } from '#ui/items/parts';

export class QingLianGridUI extends layout(
  { width: 110, height: 75, anchorX: 0.5, anchorY: 0.5, mouseThrough: true, visible: false },
  itemGrid('itemGrid', { x: 18 }),
  image(
    'xlBg',
    { ...look.darkPlate, centerX: 0, width: 84, height: 22, visible: false },
    label('txt_xl', { centerX: 0, centerY: 0, fontSize: 16, color: '#ffe08a' }),
  ),
) {}
