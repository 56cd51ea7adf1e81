import { image, label, layout, list } from '#engine';
import { seat } from '#ui/players/parts';
import { columnHeads } from '#ui/rows/ui/columnHeads';
import { LegionFightRankItemUI } from './LegionFightRankItemUI';
import { rows } from './warParts';

export class LegionFightRankPanelUI extends layout(
  { width: 614, height: 940 },
  image('boxInfo', { skin: 'legionFight/img_podium.png', x: 6, width: 602, height: 404 }),
  seat('second', { place: 2, x: 4, y: 50 }),
  seat('third', { place: 3, x: 400, y: 50 }),
  seat('first', { place: 1, x: 202, y: 14 }),
  columnHeads({ y: 408 }, { 排名: 44, 个人积分: 512 }),
  label('txt_type', { fontSize: 21, x: 190, y: 416 }),
  list('_list', { ...rows, cell: LegionFightRankItemUI, y: 456, height: 424 }),
  label('txt_rank', { x: 44, bottom: 18 }),
  label('txt_fen', { color: '#8a5a1e', right: 44, bottom: 18 }),
) {}
