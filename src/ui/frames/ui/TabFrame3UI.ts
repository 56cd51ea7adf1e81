import { Dialog, image, layoutOf, list } from '#engine';
import { TabFrame3ItemUI } from './TabFrame3ItemUI';

export class TabFrame3UI extends layoutOf(Dialog)(
  { width: 331, height: 200 },
  image('', {
    skin: 'common/img_funcEnterBg.png',
    sizeGrid: '14,14,14,14',
    left: 0,
    right: 0,
    top: 0,
    bottom: 0,
  }),
  list('btnTab', { cell: TabFrame3ItemUI, x: 10, y: 12, width: 312, repeatY: 6, spaceY: 10 }),
) {}
