import { data, image, layout, list } from '#engine';
import { countdown } from '#ui/text/parts';
import { offerPage } from '../../../offer/view/ui/offerLook';
import { type DailyPack, SuperGiftItemUI } from './SuperGiftItemUI';

export class SuperGiftUI extends layout(
  offerPage,
  data<{ readonly packs: readonly DailyPack[]; readonly endTime: number }>(),
  image('banner', { y: 10, width: 590, height: 150 }),
  list('list', { cell: SuperGiftItemUI, y: 168, width: 590, height: 640, spaceY: 8, vScrollBarSkin: '' }),
  countdown('txt_time', { y: 816, width: 590, align: 'center', color: '#8a5a1e' }),
) {}
