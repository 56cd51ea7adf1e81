import { button, image, label, layout, list } from '#engine';
import { look } from '#ui/controls/look';
import { ComShopItemUI } from '#ui/items/ui/ComShopItemUI';
import { HuntMiBaoBtnUI } from './HuntMiBaoBtnUI';

export class HuntMiBaoUI extends layout(
  { width: 614, height: 790 },
  image('', { skin: 'res/bg/img_huntBg2.png', width: 614, height: 200 }),
  image('', { skin: 'hunt/img_hunter.png', x: 30, y: 6, width: 160, height: 189 }),
  list('btn_list', { cell: HuntMiBaoBtnUI, right: 20, y: 36, repeatX: 2, spaceX: 10, spaceY: 14 }),
  image(
    '',
    { ...look.moneyPlate, right: 26, y: 218, width: 190, height: 36 },
    image('icon', { x: -8, centerY: 0, width: 48, height: 48 }),
    label('txt_num', { centerX: 0, centerY: 0, color: '#fbf9fa' }),
    button('btnAdd', { skin: 'common/btn_add.png', right: -8, centerY: 0 }),
  ),
  list('_list', {
    cell: ComShopItemUI,
    x: 20,
    y: 276,
    width: 574,
    height: 494,
    repeatX: 3,
    spaceX: 8,
    spaceY: 10,
    vScrollBarSkin: '',
  }),
) {}
