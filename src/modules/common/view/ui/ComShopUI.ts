import { box, image, label, layout, list } from '#engine';
import { look } from '#ui/controls/look';
import { ComShopItemUI } from '#ui/items/ui/ComShopItemUI';

export class ComShopUI extends layout(
  { width: 614, height: 974 },
  image('', { skin: 'common/img_laShenDi.png', sizeGrid: '12,12,12,12', left: 0, right: 0, top: 0, bottom: 62 }),
  list('list', {
    cell: ComShopItemUI,
    x: 17,
    y: 7,
    width: 585,
    height: 898,
    repeatX: 3,
    spaceX: 11,
    spaceY: 8,
    vScrollBarSkin: '',
  }),
  box(
    '',
    { centerX: 0, bottom: 12, width: 240, height: 45 },
    image('', { ...look.moneyPlate, left: 10, right: 10, centerY: 0 }),
    image('item', { width: 45, height: 45 }),
    label('lblNum', { color: '#fbf9fa', left: 45, right: 40, centerY: 0, align: 'center' }),
    image('btnAdd', { skin: 'common/img_add.png', right: 4, centerY: 0, width: 28, height: 28 }),
  ),
) {}
