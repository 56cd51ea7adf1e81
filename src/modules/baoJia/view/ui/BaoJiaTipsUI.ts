/*
 * Lays out one column for a piece, with a ribbon that calls it the current equipment. The data
 * source may be undefined.
 */
import type { EquipVO } from '#data/items/EquipVO';
import { data, image, label, layout, part } from '#engine';
import { PieceColumn } from '#ui/compare/PieceColumn';

export class BaoJiaTipsUI extends layout(
  {},
  data<EquipVO | undefined>(),
  part(PieceColumn)(
    'boxOrg',
    {},
    image(
      '',
      { skin: 'common/img_dqzb.png', x: 128, y: 74, width: 130, height: 34 },
      label('lblTitle', { text: '当前装备', fontSize: 21, centerX: 0, centerY: 0 }),
    ),
  ),
) {}
