import { data, image, label, layout, list } from '#engine';
import { look } from '#ui/controls/look';
import { LegionFightRankGiftItemGridUI } from '#ui/items/ui/LegionFightRankGiftItemGridUI';
import { columnHeads } from '#ui/rows/ui/columnHeads';
import type { RankReward } from '../../LegionFightConfig';

export class LegionFightRankGiftItemUI extends layout(
  { width: 574, height: 160 },
  data<RankReward>(),
  image('bg', look.row),
  columnHeads({ y: 10, width: 260, height: 38 }),
  label('txt_title', { font: 'KaiTi', fontSize: 25, centerX: 0, y: 15 }),
  list('_list', { cell: LegionFightRankGiftItemGridUI, centerX: 0, y: 56, repeatX: 6, spaceY: 6 }),
) {}
