import type { ItemVO } from '#data/items/ItemVO';
import { data, image, label, layout } from '#engine';
import { look } from '#ui/controls/look';
import { itemGrid } from '#ui/items/parts';

export interface YieldLine {
  readonly item: ItemVO;
  /** In place of the item's count. */
  readonly rate?: number;
  /** The miner without whom it is not dug. */
  readonly needs?: string;
}

export class MiningResourceUI extends layout(
  { width: 150, height: 40 },
  data<YieldLine>(),
  image('labbg', { ...look.darkPlate, left: 20, right: 0, centerY: 0, height: 30 }),
  itemGrid('item', { width: 40, height: 40, showCount: false }),
  label('lbl', { left: 44, right: 4, centerY: 0, fontSize: 19, color: '#fbf9fa' }),
) {}
