import { box, button, image, layout, panel } from '#engine';
import { tabPlus } from '#ui/controls/parts';

const wide = { left: 0, right: 0 } as const;

/** A window with tabs that fills the screen. */
export class TabFrame1UI extends layout(
  { centerX: 0, top: 0, bottom: 0, width: 720 },
  image('bg', { ...wide, skin: 'common/blackAlpha.png', sizeGrid: '1,1,1,1', top: 0, bottom: 0 }),
  box('boxUI', { width: 720, centerX: 0, top: 0, bottom: 124, mouseThrough: true }),
  box(
    'boxTop',
    { ...wide, height: 80, mouseThrough: true },
    button('btnClose', { skin: 'common/btn_close.png', right: 16, y: 14, width: 54, height: 54 }),
    button('btn_help', {
      skin: 'common/img_notice.png',
      stateNum: 1,
      x: 20,
      y: 20,
      width: 42,
      height: 42,
      visible: false,
    }),
  ),
  image('imgBottom', { ...wide, skin: 'common/img_p1_bottom.png', sizeGrid: '20,40,20,40', bottom: 0, height: 124 }),
  panel(
    'tabPanel',
    { x: 20, bottom: 0, width: 515, height: 114, hScrollBarSkin: '' },
    tabPlus('btnTab', { skin: 'common/tab_plus0.png', stateNum: 2, labelStateNum: 2, space: 6 }),
  ),
) {}
