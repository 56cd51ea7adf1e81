import { data, image, label, layout } from '#engine';
import type { LunDaoRankVO } from '#proto';
import { look } from '#ui/controls/look';
import { placeMark, portrait } from '#ui/players/parts';
import { stagePlate } from '#ui/players/stagePlate';

export class LunDaoRankItemUI extends layout(
  { width: 582, height: 92 },
  data<LunDaoRankVO>(),
  image('', look.row),
  placeMark('place', { x: 22, centerY: 0 }),
  portrait('head', { x: 112, y: 8, width: 76, height: 76 }),
  label('lblName', { x: 214, y: 14, width: 230 }),
  stagePlate({ x: 214, y: 48 }),
  label('lblServer', { x: 352, y: 53, width: 112, fontSize: 19, color: '#74848e' }),
  label('lblScore', { right: 10, width: 110, align: 'center', centerY: 0 }),
) {}
