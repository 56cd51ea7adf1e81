import { label, layout, list } from '#engine';
import { StageGiftRow } from '#ui/rewards/StageGiftRow';

export class MaoXianGiftPanelUI extends layout(
  { width: 614, height: 770 },
  list('_list', { cell: StageGiftRow, x: 20, y: 20, width: 574, height: 692, spaceY: 8, vScrollBarSkin: '' }),
  label('txt_link', { centerX: 0, bottom: 18, fontSize: 21, underline: true }),
) {}
