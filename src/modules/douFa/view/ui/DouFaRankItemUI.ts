import { box, data, image, label, layout } from '#engine';
import { contestLook } from '#modules/contest/view/ui/contestLook';
import { look } from '#ui/controls/look';
import { placeMark, portrait } from '#ui/players/parts';
import { stagePlate } from '#ui/players/stagePlate';
import type { DuelPlace } from '../../duelRules';

export class DouFaRankItemUI extends layout(
  { width: 582, height: 92 },
  data<DuelPlace>(),
  image('', look.row),
  placeMark('place', { x: 22, centerY: 0 }),
  label('txt_empty', { text: '虚位以待', color: '#74848e', centerX: 0, centerY: 0 }),
  box(
    'boxHeld',
    contestLook.filled,
    portrait('head', { x: 112, y: 8, width: 76, height: 76, mouseEnabled: false }),
    label('txt_name', { x: 214, y: 14 }),
    stagePlate({ x: 214, y: 48 }),
    image('', { skin: 'common/img_honor.png', x: 444, centerY: 0, width: 32, height: 32 }),
    label('txt_score', { x: 482, centerY: 0 }),
  ),
) {}
