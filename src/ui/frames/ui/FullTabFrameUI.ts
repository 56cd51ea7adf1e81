import { box, button, Dialog, image, layoutOf } from '#engine';
import { tabPlus } from '#ui/controls/parts';

export class FullTabFrameUI extends layoutOf(Dialog)(
  { width: 720, height: 1280 },
  image('imgGround', { left: 0, right: 0, top: 0, bottom: 0 }),
  box('boxUI', { left: 0, right: 0, top: 0, bottom: 0 }),
  box(
    'boxTop',
    { top: 0, width: 720, height: 90, mouseThrough: true },
    button('btnClose', { skin: 'common/btn_close2.png', x: 16, y: 14, width: 62, height: 62 }),
  ),
  image('imgBottom', { left: 0, right: 0, bottom: 0, height: 110 }),
  tabPlus('btnTab', {
    skin: 'common/tab_plus2.png',
    stateNum: 2,
    labelStateNum: 2,
    labelSize: 28,
    labelColors: '#fefeff',
    space: 14,
    centerX: 0,
    bottom: 25,
  }),
) {}
