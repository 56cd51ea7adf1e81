/*
 * Lays out the comparison of two pieces, with a dark plate near the bottom that tells the player
 * to click an empty place to close the window for now. The data source may be undefined.
 */
import type { EquipVO } from '#data/items/EquipVO';
import { data, image, label, layout, part } from '#engine';
import { PieceComparison } from '#ui/compare/PieceComparison';
import { look } from '#ui/controls/look';

export class BaoJiaEquipReplaceUI extends layout(
  { width: 720, centerX: 0, bottom: 0, mouseThrough: true },
  data<EquipVO | undefined>(),
  part(PieceComparison)('comparison', {}),
  image(
    '',
    {
      ...look.darkPlate,
      centerX: 0,
      bottom: 218,
      width: 320,
      height: 40,
      mouseEnabled: false,
    },
    label('lblTip', { text: '点击空白处暂时关闭界面', centerX: 0, centerY: 0, color: '#fbf9fa' }),
  ),
) {}
