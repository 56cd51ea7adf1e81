import { data, hbox, image, label, layout, panel } from '#engine';
import type { GroupBuyGiftVO } from '#proto';
import { look } from '#ui/controls/look';
import { goalBar, priceButton } from '#ui/controls/parts';
import { namedPlate } from '#ui/controls/plates';
import { itemGridHBox } from '#ui/items/parts';

export class GroupBuyGiftItemUI extends layout(
  { width: 680, height: 362 },
  data<GroupBuyGiftVO>(),
  image('', look.row),
  namedPlate('lblName', { centerX: 0, y: 14 }),
  image('', { ...look.inset, left: 16, right: 16, top: 70, bottom: 136 }),
  label('lblNum', { x: 24, y: 130, width: 104, align: 'center', leading: 6, color: '#8a5a1e' }),
  panel(
    'panel',
    { x: 132, y: 76, width: 524, height: 146, hScrollBarSkin: '' },
    goalBar('proBar', { y: 112, height: 17 }),
    // Half a step further, so that each goal stands where the bar reaches it.
    hbox('hbox', { x: 58, y: 6 }),
  ),
  itemGridHBox('itembox', { type: 2, space: 12, x: 24, y: 252, width: 440, height: 86 }),
  label('lblBuyCount', { right: 10, y: 246, width: 190, align: 'center', fontSize: 21, color: '#8a5a1e' }),
  priceButton('btnBuy', { right: 34, y: 284 }),
  label('lblAddOne', { x: 24, y: 104, width: 104, align: 'center', fontSize: 30, color: '#2c925b', visible: false }),
) {}
