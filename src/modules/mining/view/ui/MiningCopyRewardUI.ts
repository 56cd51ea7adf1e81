import { layout, list } from '#engine';
import { StageGiftRow } from '#ui/rewards/StageGiftRow';

export class MiningCopyRewardUI extends layout(
  { width: 614, height: 732 },
  list('_list', { cell: StageGiftRow, x: 20, y: 20, width: 574, height: 692, spaceY: 8, vScrollBarSkin: '' }),
) {}
