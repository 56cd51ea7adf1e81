import type { ItemVO } from '#data/items/ItemVO';
import { box, button, data, image, label, layout, list, slider } from '#engine';
import { priceButton } from '#ui/controls/parts';
import { giftWindow, useButton } from './giftWindow';
import { RadomGiftItemUI } from './RadomGiftItemUI';

const step = { y: 2, width: 44, height: 44 };

export class RadomGiftPanelUI extends layout(
  { width: 630, height: 865, centerX: 0, centerY: 0 },
  data<ItemVO>(),
  ...giftWindow,
  image('', { skin: 'common/img_laShenDi.png', sizeGrid: '12,12,12,12', x: 24, y: 212, width: 582, height: 489 }),
  list('list', {
    cell: RadomGiftItemUI,
    x: 65,
    y: 228,
    width: 500,
    height: 457,
    repeatX: 4,
    spaceX: 20,
    spaceY: 2,
    vScrollBarSkin: '',
  }),
  box(
    'box',
    { x: 24, y: 709, width: 582, height: 135 },
    label('lblCount', { x: 8, y: 12 }),
    button('btnDel', { ...step, skin: 'common/btn_rec.png', x: 136 }),
    slider('hs', {
      skin: 'common/buyCountSet.png',
      sizeGrid: '0,10,0,10',
      value: 50,
      x: 192,
      y: 9,
      width: 276,
      height: 30,
    }),
    button('btnAdd', { ...step, skin: 'common/btn_add.png', x: 480 }),
    priceButton('btnUse', { ...useButton, width: 170, height: 60, bottom: 4 }),
  ),
) {}
