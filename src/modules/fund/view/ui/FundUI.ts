import { button, image, label, layout, list } from '#engine';
import { look } from '#ui/controls/look';
import { sectionTitle } from '#ui/controls/plates';
import { fontImage } from '#ui/text/parts';
import { offerPage, priceDigits } from '../../../offer/view/ui/offerLook';
import { FundItemUI } from './FundItemUI';

export class FundUI extends layout(
  { ...offerPage, height: 867 },
  image('imgTop', { y: 10, width: 590, height: 220 }),
  image('imgChar', { x: 26, y: 26 }),
  button(
    'btnBuy',
    { skin: 'common/btn_3.png', x: 34, y: 154, width: 170, height: 60 },
    fontImage('fontRmb', { ...priceDigits, centerX: 0, centerY: 0 }),
  ),
  image('imgHasBuy', { skin: 'fund/hasbuy.png', x: 50, y: 134 }),
  image(
    'imgTotal',
    { ...look.darkPlate, right: 12, y: 186, width: 220, height: 34 },
    label('lblTotal', { color: '#fbf9fa', fontSize: 21, centerX: 0, centerY: 0 }),
  ),
  sectionTitle('基础福利', { x: 2, y: 240, width: 160 }),
  sectionTitle('超级福利', { x: 268, y: 240, width: 304 }),
  list('list', { cell: FundItemUI, x: 2, y: 280, width: 585, height: 570, vScrollBarSkin: '' }),
) {}
