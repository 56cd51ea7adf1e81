import type { FaBaoGridVO } from '#data/growth/FaBaoConfig';
import { box, data, image, label, layout } from '#engine';
import { fontImage } from '#ui/text/parts';
import type { TreasureCell } from '../../faBaoRules';
import { shardDigits } from './faBaoDigits';

const middle = { centerX: 0, centerY: 0 } as const;
const bar = { x: 6, y: 108, width: 98, height: 22 } as const;

export class FaBaoBaseGridUI extends layout(
  { width: 98, height: 98 },
  data<TreasureCell>(),
  image('bg', { skin: 'itemRes/img_itemBg1.png', width: 98, height: 98 }),
  image('add', middle),
  image('icon', { ...middle, width: 86, height: 86 }),
  box(
    'lvBox',
    { right: 4, bottom: 4, width: 48, height: 24 },
    image('', { skin: 'faBao/img_hd.png', width: 48, height: 24 }),
    label('txt_lv', { ...middle, fontSize: 18, color: '#fbf9fa' }),
  ),
) {}

export class FaBaoMonsterGridUI extends layout(
  { width: 110, height: 132 },
  data<FaBaoGridVO>(),
  image('', { ...bar, skin: 'faBao/img_jd.png' }),
  image('process', { ...bar, skin: 'faBao/img_jdProcess.png' }),
  image('', { skin: 'faBao/img_sp.png', x: 0, y: 104, width: 30, height: 30 }),
  fontImage('txt_jd', { ...shardDigits, centerX: 8, y: 109 }),
) {}
