import { box, button, data, image, label, layout, part } from '#engine';
import type { DTTreasureVO } from '#proto';
import { look } from '#ui/controls/look';
import { portrait } from '#ui/players/parts';
import { countdown } from '#ui/text/parts';
import { DongTianGrid } from './DongTianGrid';
import { rowButton, workerCount } from './landParts';

const state = { text: '正在钓鱼', y: 80, width: 130, align: 'center', fontSize: 19 } as const;
const time = { y: 103, width: 130, align: 'center', fontSize: 19, color: '#2c925b' } as const;
const arrow = { skin: 'dongTian/img_arrow.png', y: 52, width: 30, height: 30 } as const;

export class DongTianGuanLiItemUI extends layout(
  { width: 596, height: 135 },
  data<DTTreasureVO>(),
  image('', look.row),
  box(
    '',
    { x: 8 },
    image('', { skin: 'dongTian/img_role1.png', x: 36, y: 6, width: 58, height: 74 }),
    image('', { skin: 'dongTian/img_me.png', x: 2, y: 8, width: 36, height: 36 }),
    workerCount('txt_num1', { x: 92, y: 42 }),
    label('', state),
    countdown('txt_time1', time),
  ),
  image('toMe', { ...arrow, x: 172, scaleX: -1 }),
  part(DongTianGrid)('grid', { x: 176, y: 18, large: true, mouseEnabled: false }),
  image('toRival', { ...arrow, x: 279 }),
  box(
    'rivalBox',
    { x: 316 },
    portrait('head', { x: 39, y: 6, width: 52, height: 52 }),
    workerCount('txt_num2', { x: 92, y: 22 }),
    label('txt_name', { y: 58, width: 130, align: 'center', fontSize: 19, color: '#b5541c' }),
    label('', state),
    countdown('txt_time2', time),
  ),
  box(
    'noRival',
    { x: 316 },
    image('', { skin: 'dongTian/img_role0.png', x: 31, y: 16, width: 68, height: 68 }),
    label('', { ...state, text: '暂无对手', y: 92 }),
  ),
  button('btn_back', { ...look.sideButton, ...rowButton, label: '召 回', right: 14, y: 14 }),
  button('btn_go', { ...look.mainButton, ...rowButton, label: '前 往', right: 14, y: 72 }),
) {}
