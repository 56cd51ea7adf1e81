import { box, button, data, image, label, layout } from '#engine';
import { contestLook } from '#modules/contest/view/ui/contestLook';
import type { DoufaLogVO } from '#proto';
import { look } from '#ui/controls/look';
import { portrait } from '#ui/players/parts';

export class DouFaLogItemUI extends layout(
  { width: 574, height: 124 },
  data<DoufaLogVO>(),
  image('', look.row),
  portrait('head', { x: 14, y: 20 }),
  label('txt_name', { x: 110, y: 16 }),
  label('txt_power', { x: 110, y: 49, fontSize: 21, color: '#b5541c' }),
  label('txt_time', { x: 110, y: 81, fontSize: 21, color: '#74848e' }),
  label('txt_result', { x: 296, y: 28, width: 110, align: 'center', font: 'KaiTi', fontSize: 30, bold: true }),
  label('txt_score', { x: 296, y: 70, width: 110, align: 'center', fontSize: 21 }),
  box(
    'boxRevenge',
    { right: 14, y: 12, width: 142, height: 100 },
    image('icon', { x: 38, width: 40, height: 40 }),
    label('txt_cost', { x: 82, y: 8 }),
    button('btn_fight', { ...contestLook.smallButton, label: '复 仇', y: 46 }),
  ),
) {}
