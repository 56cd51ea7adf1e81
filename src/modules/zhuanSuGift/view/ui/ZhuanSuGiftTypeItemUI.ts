/*
 * Lays out a pack's cell: framed head, selection frame, name and countdown.
 */
import { data, image, label, layout } from '#engine';
import type { XiaKeGiftVO } from '#proto';
import { countdown } from '#ui/text/parts';

/**
 * The selection frame has the size of the whole cell. The name is 116 wide from x 6, which leaves
 * 6 on either side of 128, so it is centred like the countdown.
 */
export class ZhuanSuGiftTypeItemUI extends layout(
  { width: 128, height: 147 },
  data<XiaKeGiftVO>(),
  image(
    'typeBg',
    { skin: 'zhuanSuGift/img_dk.png', centerX: 0, y: 2, width: 102, height: 102 },
    image('head', { centerX: 0, centerY: 0, scaleX: 0.9, scaleY: 0.9 }),
  ),
  image('selectBox', { skin: 'zhuanSuGift/img_select.png', sizeGrid: '10,10,10,10', width: 128, height: 147 }),
  label('txt_name', {
    x: 6,
    y: 99,
    width: 116,
    align: 'center',
    fontSize: 19,
    color: '#fff60f',
    stroke: 3,
    strokeColor: '#1d2b2e',
  }),
  countdown('txt_time', { y: 121, width: 128, align: 'center', fontSize: 18, color: '#fff60f' }),
) {}
