import { image, layout, list } from '#engine';
import { countdown } from '#ui/text/parts';
import { offerPage } from '../../../offer/view/ui/offerLook';
import { OptionalGiftItemUI } from './OptionalGiftItemUI';

export class OptionalGiftPanelUI extends layout(
  offerPage,
  image('', { skin: 'res/ui/optionalGift/banner.png', y: 10, width: 590, height: 150 }),
  list('list', { cell: OptionalGiftItemUI, y: 168, width: 590, height: 640, spaceY: 8, vScrollBarSkin: '' }),
  countdown('txt_time', { y: 816, width: 590, align: 'center', color: '#8a5a1e' }),
) {}
