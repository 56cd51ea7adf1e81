import { data, image, label, layout } from '#engine';
import type { LunDaoRankVO } from '#proto';
import { look } from '#ui/controls/look';
import { portrait } from '#ui/players/parts';
import { stagePlate } from '#ui/players/stagePlate';

export class LunDaoRankItem2UI extends layout(
  { width: 285, height: 137 },
  data<LunDaoRankVO>(),
  image('', look.row),
  portrait('head', { x: 10, centerY: 0 }),
  label('lblName', { x: 104, y: 20, width: 176 }),
  label('lblServer', { x: 104, y: 54, width: 176, fontSize: 19, color: '#74848e' }),
  stagePlate({ x: 120, y: 84 }),
) {}
