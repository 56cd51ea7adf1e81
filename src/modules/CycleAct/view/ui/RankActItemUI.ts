import { data, image, label, layout } from '#engine';
import type { RankingActVO } from '#proto';
import { look } from '#ui/controls/look';
import { itemGridHBox } from '#ui/items/parts';

export interface RankedEntry {
  readonly vo: RankingActVO;
  /** Stands behind the amount. */
  readonly endfix: string;
}

export class RankActItemUI extends layout(
  { width: 680, height: 104 },
  data<RankedEntry>(),
  image('bg', look.row),
  image('iconRank', { x: 18, centerY: 0, width: 60, height: 60 }),
  label('lblRank', { x: 18, width: 60, centerY: 0, align: 'center' }),
  label('lblName', { x: 90, width: 170, centerY: 0, align: 'center' }),
  label('lblNum', { x: 264, width: 150, centerY: 0, align: 'center', color: '#8a5a1e' }),
  itemGridHBox('itembox', { type: 6, space: 3, x: 428, width: 236, y: 14, height: 76 }),
) {}
