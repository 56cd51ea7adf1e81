import { box, button, data, hbox, image, label, layout, part } from '#engine';
import type { DTTreasureVO } from '#proto';
import { look } from '#ui/controls/look';
import { portrait } from '#ui/players/parts';
import { countdown } from '#ui/text/parts';
import { DongTianGrid } from './DongTianGrid';
import { lightPlate, workerCount } from './landParts';

const side = { y: 84, width: 200, height: 230 } as const;
const figure = { centerX: 0, y: 60, width: 104, height: 132 } as const;
const nobody = { centerX: 0, y: 76, width: 104, height: 104 } as const;
const caption = { ...look.outlined, centerX: 0, y: 196, fontSize: 22 } as const;
const worker = { skin: 'dongTian/img_worker.png', width: 40, height: 40 } as const;
const step = { y: 418, width: 48, height: 48 } as const;

export class DongTianZiYuanInfoUI extends layout(
  { width: 614, height: 640 },
  data<DTTreasureVO>(),
  image('', { skin: 'dongTian/img_shore.png', x: 10, y: 10, width: 594, height: 320 }),
  image(
    '',
    { ...lightPlate, centerX: 0, y: 28, width: 240, height: 44 },
    label('txt_item', { font: 'KaiTi', fontSize: 28, centerX: 0, centerY: 0 }),
  ),
  image('', { skin: 'dongTian/img_glow.png', centerX: 0, y: 110, width: 180, height: 180 }),
  part(DongTianGrid)('grid', { centerX: 0, y: 150, large: true, mouseEnabled: false }),
  box(
    'rivalBox',
    { ...side, x: 30 },
    image('', { ...figure, skin: 'dongTian/img_role4.png' }),
    portrait('head', { centerX: 0, width: 58, height: 58 }),
    workerCount('txt_num2', { x: 132, y: 14 }),
    label('txt_name', caption),
  ),
  box(
    'noRival',
    { ...side, x: 30 },
    image('', { ...nobody, skin: 'dongTian/img_role0.png' }),
    label('txt_noRival', caption),
  ),
  box(
    'ownBox',
    { ...side, right: 30 },
    image('', { ...figure, skin: 'dongTian/img_role1.png', anchorX: 0.5, scaleX: -1 }),
    image('', { skin: 'dongTian/img_me.png', centerX: 0, y: 6, width: 50, height: 50 }),
    workerCount('txt_num1', { x: 132, y: 14 }),
  ),
  box('noOwn', { ...side, right: 30 }, image('imgNoOwn', nobody), label('', { ...caption, text: '无人收集' })),
  box(
    '',
    { x: 10, y: 340, width: 594, height: 58 },
    image('', look.inset),
    image('icon', { x: 150, centerY: 0, width: 44, height: 44 }),
    label('txt_stock', { x: 202, centerY: 0, fontSize: 25 }),
    image('', { ...worker, x: 330, centerY: 0 }),
    label('txt_limit', { x: 378, centerY: 0, fontSize: 25 }),
  ),
  button('btn_less', { ...step, skin: 'dongTian/btn_less.png', centerX: -130 }),
  box(
    '',
    { centerX: 0, y: 418, width: 180, height: 48 },
    image('', look.inset),
    image('', { ...worker, x: 34, centerY: 0 }),
    label('txt_count', { x: 88, centerY: 0, fontSize: 26 }),
  ),
  button('btn_more', { ...step, skin: 'dongTian/btn_more.png', centerX: 130 }),
  countdown('txt_time', { x: 20, y: 492, width: 574, align: 'center' }),
  hbox(
    '',
    { centerX: 0, bottom: 30, space: 80 },
    button('btn_back', { ...look.sideButton, label: '召 回' }),
    button('btn_get', { ...look.mainButton, label: '收 集' }),
  ),
) {}
