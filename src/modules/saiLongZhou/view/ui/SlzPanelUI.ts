import { box, button, Dialog, image, label, layoutOf, vbox } from '#engine';
import { movieBitmap } from '#ui/animation/parts';
import { look } from '#ui/controls/look';
import { goalBar } from '#ui/controls/parts';
import { emblemButton } from '#ui/controls/plates';
import { countdown } from '#ui/text/parts';

const light = { color: '#faf1dd', centerX: 0 };
const effect = { alignCenter: true, mouseEnabled: false };
const river = () => image('', { skin: 'res/bg/img_saiLongZhouBg.jpg', width: 720, height: 1560 });

export class SlzPanelUI extends layoutOf(Dialog)(
  { width: 720, height: 1280 },
  box(
    '',
    { centerY: 0, width: 720, height: 1560, clip: { x: 0, y: 0, width: 720, height: 1560 } },
    // The third covers the foot of the window when the river jumps back in the middle of a move.
    vbox('bgBox', { y: -1560 }, river(), river(), river()),
  ),
  box('', { centerY: 290, height: 0 }, movieBitmap('effWake', { ...effect, x: 360 })),
  image('lz', { skin: 'saiLongZhou/img_zhou.png', centerX: 0, centerY: -30, width: 240, height: 640 }),
  box(
    'boxTop',
    { width: 720, height: 150, mouseThrough: true },
    image('', { skin: 'saiLongZhou/img_title.png', centerX: 0, y: 14, width: 320, height: 92 }),
    image(
      'timgBg',
      { ...look.darkPlate, centerX: 0, y: 109, width: 280, height: 38 },
      countdown('txt_time', { ...light, y: 6 }),
    ),
    button('btn_close', { skin: 'common/btn_close2.png', x: 16, y: 14, width: 62, height: 62 }),
  ),
  emblemButton('btn_task', 'saiLongZhou/btn_task.png', { x: 24, bottom: 56, width: 104, height: 104 }),
  emblemButton('btn_gift', 'saiLongZhou/btn_gift.png', { x: 144, bottom: 56, width: 104, height: 104 }),
  box(
    'rightBox',
    { right: 6, centerY: -60, width: 150, height: 780, mouseThrough: true },
    box(
      'jlJdBox',
      { width: 150, height: 664 },
      image('', { skin: 'saiLongZhou/img_jdBg.png', centerX: 0, bottom: -30, width: 14, height: 660 }),
      image('jd2', { skin: 'saiLongZhou/img_jd.png', centerX: 0, bottom: -30, width: 14, height: 660 }),
    ),
    image(
      'lookBox',
      { ...look.darkPlate, y: 690, width: 150, height: 76 },
      label('', { text: '当前', color: '#faf1dd', x: 16, y: 8, fontSize: 21 }),
      label('txt_now', { color: '#ffe08a', x: 64, y: 8, fontSize: 21 }),
      label('txt_look', { text: '奖励查看', color: '#8fe3a8', underline: true, centerX: 0, y: 40 }),
    ),
  ),
  box(
    'jdBox',
    { centerX: 0, bottom: 203, width: 264, height: 66 },
    image('', { ...look.darkPlate, centerX: 0, width: 170, height: 34 }, label('txt_duan', { ...light, y: 4 })),
    goalBar('jd', { centerX: 0, y: 40, width: 261 }),
  ),
  box(
    'huaBox',
    { right: 10, bottom: 24, width: 250, height: 240, mouseThrough: true },
    button(
      'btn_hua',
      { skin: 'saiLongZhou/btn_hua.png', stateNum: 1, centerX: 20, width: 156, height: 160 },
      movieBitmap('effRow', { ...effect, x: 78, y: 80 }),
    ),
    image(
      '',
      { ...look.darkPlate, y: 166, width: 250, height: 72 },
      image('imgCost', { x: 80, y: 3, width: 36, height: 36 }),
      label('txt_num', { x: 122, y: 7 }),
      label('txt_gl', { ...light, y: 42, fontSize: 19 }),
    ),
  ),
) {}
