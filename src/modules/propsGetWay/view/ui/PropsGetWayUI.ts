import type { ItemGetWayVO } from '#data/items/ItemGetWayVO';
import { Dialog, data, image, label, layoutOf, list } from '#engine';
import { PropsGetWayRenderUI } from './PropsGetWayRenderUI';

export class PropsGetWayUI extends layoutOf(Dialog)(
  { width: 448 },
  data<readonly ItemGetWayVO[]>(),
  image('imgBg', {
    skin: 'common/img_tipsBg.png',
    sizeGrid: '14,14,14,14',
    left: -8,
    right: -8,
    top: -4,
    bottom: -12,
    visible: false,
  }),
  label('', { text: '获取途径', color: '#fbf9fa', centerX: 0, y: 8 }),
  image('', { skin: 'common/img_hw.png', centerX: -72, y: 11 }),
  image('', { skin: 'common/img_hw.png', centerX: 72, y: 11 }),
  list('listPath', { cell: PropsGetWayRenderUI, x: 5, y: 44, width: 448, height: 312, spaceY: 6, vScrollBarSkin: '' }),
) {}
