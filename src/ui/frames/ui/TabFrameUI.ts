import { button, Dialog, image, layoutOf, panel, part } from '#engine';
import { tabPlus } from '#ui/controls/parts';
import { WindowLayer } from '#ui/layers/WindowLayer';
import { windowLook } from './windowLook';

export class TabFrameUI extends layoutOf(Dialog)(
  { width: 720, height: 910, mouseThrough: true },
  image('bg', { ...windowLook.ground, bottom: 60 }),
  image('imgTitle', windowLook.title),
  part(WindowLayer)('boxUI', { ...windowLook.content, bottom: 80 }),
  button('btnClose', windowLook.close),
  button('btn_close', windowLook.back),
  button('btn_help', {
    skin: 'common/img_notice.png',
    stateNum: 1,
    x: 86,
    y: 31,
    width: 42,
    height: 42,
    visible: false,
  }),
  panel(
    'tabPanel',
    { x: 61, bottom: 0, width: 615, height: 80, hScrollBarSkin: '', mouseThrough: true },
    tabPlus('btnTab', {
      skin: 'common/tab_plus1.png',
      stateNum: 2,
      labelStateNum: 2,
      labelSize: 32,
      labelColors: '#fefeff',
      space: 4,
    }),
  ),
) {}
