import { box, image, label, layout } from '#engine';
import { fontImage } from '#ui/text/parts';

/** What a discount adds to the cell of a shop. */
export class HuntShopItemUI extends layout(
  { width: 192, height: 246, mouseEnabled: false },
  image('imgRate', { skin: 'common/img_di1.png', x: 2, y: 40, width: 78, height: 34 }),
  fontImage('fontRate', {
    skin: 'common/img_num1.png',
    chars: '0123456789.折',
    x: 41,
    y: 45,
    anchorX: 0.5,
  }),
  box(
    'boxOldPrice',
    { centerX: 0, y: 163, height: 22 },
    label('lblOldPrice', { fontSize: 19, color: '#6f7d80' }),
    box('', { backColor: '#e74444', left: -4, right: -4, y: 11, height: 2 }),
  ),
) {}
