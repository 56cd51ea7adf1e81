import { box, button, Dialog, image, layoutOf } from '#engine';
import { tabPlus } from '#ui/controls/parts';

/** The window of activities. */
export class TabFrame4UI extends layoutOf(Dialog)(
  { width: 710, height: 1060 },
  image('', { skin: 'res/bg/shopBg.png', width: 710, height: 970 }),
  image('imgTitle', { x: 364, y: 48, anchorX: 0.5, anchorY: 0.5, mouseEnabled: false }),
  box('boxUI', { x: 68, y: 130, width: 590, height: 770 }),
  image('', { skin: 'common/img_close.png', right: 8, y: 8, width: 62, height: 62 }),
  button('btnClose', { skin: 'common/btn_close.png', right: 12, y: 12, width: 54, height: 54 }),
  tabPlus('btnTab', {
    skin: 'common/tab_plus2.png',
    stateNum: 2,
    labelStateNum: 2,
    labelSize: 32,
    labelColors: '#fefeff',
    space: 30,
    centerX: 8,
    bottom: 34,
  }),
) {}
