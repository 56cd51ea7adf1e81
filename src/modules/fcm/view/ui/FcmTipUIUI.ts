import { box, button, image, layout } from '#engine';
import { mhtml } from '#ui/text/parts';

export class FcmTipUIUI extends layout(
  { width: 240, height: 36, mouseThrough: true },
  box(
    'box_fcm',
    { width: 240, height: 36 },
    image('', { skin: 'fcm/bg_4.png', x: 36, y: 5, width: 200, height: 27 }),
    button('btn_fang', { skin: 'fcm/fcm.png', stateNum: 1, width: 36, height: 36 }),
    mhtml('txt_desc', { x: 43, y: 9, width: 194, color: '#eae4ce', fontSize: 18 }),
  ),
  button('btn_f', { skin: 'fcm/btn_f.png', stateNum: 1, x: 97, y: -5, width: 72, height: 72, visible: false }),
) {}
