import { data, image, label, layout } from '#engine';
import { placeMark, portrait, stagePlate } from '#ui/players/parts';
import type { RankingRecord } from '../../RankingRecord';

export class PersonRankItemUI extends layout(
  { width: 581, height: 105 },
  data<RankingRecord>(),
  image('', { skin: 'common/img_hdzbBg.png', sizeGrid: '8,8,8,8', left: 0, right: 0, top: 0, bottom: 5 }),
  placeMark('place', { x: 14, y: 20 }),
  portrait('portrait', { x: 86, y: 8 }),
  label('lblName', { x: 188, y: 18, width: 200 }),
  stagePlate({ x: 188, y: 53 }),
  label('txtLayer', { right: 20, centerY: -2, width: 170, align: 'center' }),
) {}
