import { box, image, label, layout, list } from '#engine';
import { look } from '#ui/controls/look';
import { mhtml } from '#ui/text/parts';
import { LegionFightShopItemUI } from './LegionFightShopItemUI';

export class LegionFightShopPanelUI extends layout(
  { width: 614, height: 820 },
  image('', { ...look.inset, bottom: 66 }),
  list('_list', {
    cell: LegionFightShopItemUI,
    x: 17,
    y: 12,
    width: 585,
    height: 730,
    repeatX: 3,
    spaceX: 11,
    spaceY: 8,
    vScrollBarSkin: '',
  }),
  mhtml('txt_point', { x: 20, bottom: 22, width: 350 }),
  box(
    '',
    { right: 14, bottom: 12, width: 210, height: 45 },
    image('', { ...look.moneyPlate, left: 10, right: 10, centerY: 0 }),
    image('icon', { width: 45, height: 45 }),
    label('txt_count', { color: '#fbf9fa', left: 45, right: 40, centerY: 0, align: 'center' }),
    image('btn_add', { skin: 'common/img_add.png', right: 4, centerY: 0, width: 28, height: 28 }),
  ),
) {}
