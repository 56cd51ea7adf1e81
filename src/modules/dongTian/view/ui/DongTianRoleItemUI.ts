import { box, data, image, layout, part } from '#engine';
import type { DTTreasureVO } from '#proto';
import { movieBitmap } from '#ui/animation/parts';
import { look } from '#ui/controls/look';
import { countdown } from '#ui/text/parts';
import { DongTianGrid } from './DongTianGrid';
import { workerCount } from './landParts';

const mark = { x: 18, width: 42, height: 42 } as const;
const someone = () => image('', { skin: 'mainUI/img_head.png', left: 3, right: 3, top: 3, bottom: 3 });
const plate = { ...look.darkPlate, x: 9, width: 92, height: 26, mouseEnabled: false } as const;
const time = { width: 92, centerY: 0, align: 'center', fontSize: 19, color: '#fbf9fa' } as const;
const worker = { centerX: 0, width: 76, height: 96, mouseEnabled: false } as const;

export class DongTianRoleItemUI extends layout(
  { width: 109, height: 580, mouseThrough: true },
  data<DTTreasureVO>(),
  movieBitmap('_eff1', { scaleY: -1, mouseEnabled: false }),
  movieBitmap('_eff2', { mouseEnabled: false }),
  image('role1', { ...worker, skin: 'dongTian/img_role1.png', y: 10 }),
  image('role2', { ...worker, skin: 'dongTian/img_role4.png', y: 442 }),
  box(
    'upBox',
    { y: -32 },
    image('me1', { ...mark, skin: 'dongTian/img_me.png' }),
    image('headBg1', { ...mark, skin: 'common/bgHead.png' }, someone()),
    workerCount('txt_num1', { x: 60, y: 4 }),
  ),
  box(
    'downBox',
    { y: 538 },
    image('me2', { ...mark, skin: 'dongTian/img_me.png' }),
    image('headBg2', { ...mark, skin: 'common/bgHead.png' }, someone()),
    workerCount('txt_num2', { x: 60, y: 4 }),
  ),
  box(
    'itemBox',
    { y: 228, width: 109, height: 124, mouseThrough: true },
    image('', { skin: 'dongTian/img_glow.png', x: -4, y: 2, width: 120, height: 120, mouseEnabled: false }),
    part(DongTianGrid)('grid', { x: 21, y: 27 }),
    image('timeBg1', plate, countdown('txt_time1', time)),
    image('timeBg2', { ...plate, y: 97 }, countdown('txt_time2', time)),
  ),
) {}
