/*
 * Lays out the tester's dialog: an empty box for the pages, a title bar over its top and two
 * buttons beside it.
 */
import { box, button, Dialog, label, layoutOf } from '#engine';
import { LIGHT, PAPER, wideButton } from '#tools/ui/toolLook';

/**
 * The buttons start at 320, where the page box ends, and their 70 make up the width of 390.
 */
export class TesterContentUI extends layoutOf(Dialog)(
  { width: 390, height: 700, mouseThrough: true },
  box('boxPage', { width: 320, height: 700, backColor: PAPER }),
  box(
    '',
    { name: 'drag', width: 320, height: 44, backColor: '#2d3f48' },
    label('', { text: '协议测试', color: LIGHT, fontSize: 18, x: 10, centerY: 0 }),
  ),
  button('btnList', { ...wideButton, label: '抓包', x: 320, y: 50, width: 70, height: 40 }),
  button('btnDetail', { ...wideButton, label: '详情', x: 320, y: 94, width: 70, height: 40 }),
) {}
