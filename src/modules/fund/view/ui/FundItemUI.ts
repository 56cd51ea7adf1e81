import { data, image, label, layout } from '#engine';
import type { InvestInfoVO } from '#proto';
import { look } from '#ui/controls/look';
import { itemGridHBox } from '#ui/items/parts';
import { rewardCell } from '#ui/rewards/parts';

export interface FundGoal {
  readonly vo: InvestInfoVO;
  readonly label: string;
  readonly isReached: boolean;
  readonly isBought: boolean;
  readonly isFirst: boolean;
  readonly isLast: boolean;
}

const line = { x: 190, width: 12, top: 0, bottom: 0 } as const;

export class FundItemUI extends layout(
  { width: 585, height: 135 },
  data<FundGoal>(),
  image('', { ...look.row, top: 4, bottom: 4 }),
  rewardCell('item', { x: 34, y: 25 }),
  image('probg', { ...line, skin: 'fund/img_line.png' }),
  image('probar', { ...line, skin: 'fund/img_lineFill.png' }),
  image('imgCircle', { skin: 'fund/img_circle.png', x: 156, y: 27, width: 80, height: 80 }),
  label('lbl', { ...look.outlined, x: 156, width: 80, centerY: 0, align: 'center', fontSize: 22 }),
  itemGridHBox('itembox', {
    type: 2,
    space: 14,
    x: 262,
    y: 14,
    width: 310,
    height: 106,
    align: 'center',
    valign: 'middle',
  }),
) {}
