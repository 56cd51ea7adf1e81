import { Dialog, image, layoutOf, list } from '#engine';
import { ElementRowUI } from './ElementRowUI';

export class ElementListUI extends layoutOf(Dialog)(
  { width: 600, height: 1200 },
  image('', {
    skin: 'common/img_tipsBg.png',
    sizeGrid: '14,14,14,14',
    alpha: 0.9,
    left: 0,
    right: 0,
    top: 0,
    bottom: 0,
  }),
  list('list', { cell: ElementRowUI, x: 6, y: 5, width: 589, height: 1191, repeatX: 1, vScrollBarSkin: '' }),
) {}
