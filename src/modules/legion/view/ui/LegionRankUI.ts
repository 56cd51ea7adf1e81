import { data, image, label, layout, list } from '#engine';
import type { GuildRanking_C } from '#proto';
import { look } from '#ui/controls/look';
import { columnHeads } from '#ui/rows/ui/columnHeads';
import { muted, rows, searchBar } from './guildParts';
import { LegionRankRenderUI } from './LegionRankRenderUI';

export class LegionRankUI extends layout(
  { width: 614, height: 900 },
  data<GuildRanking_C>(),
  image(
    '',
    { skin: 'legion/img_rankHead.png', x: 20, y: 16, width: 574, height: 130 },
    image('imgflag', { x: 18, centerY: 0, width: 104, height: 104 }),
    label('lblName', { ...look.outlined, font: 'KaiTi', fontSize: 30, color: '#ffeebb', x: 136, y: 22 }),
    label('lblRank', { ...look.outlined, x: 136, y: 74 }),
    label('', { ...look.outlined, text: '战力：', x: 300, y: 74 }),
    label('fontPower', { ...look.outlined, color: '#ffe08a', x: 368, y: 74 }),
  ),
  columnHeads({ y: 156 }, { 排名: 44, '帮派/帮主': 206, 战力: 494 }),
  list('list', { ...rows, cell: LegionRankRenderUI, y: 204, height: 574 }),
  searchBar({ bottom: 56 }),
  label('lbTip', { ...muted, text: '战力及排名每30分钟刷新一次', centerX: 0, bottom: 20 }),
) {}
