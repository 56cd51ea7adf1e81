import { button, data, label, layout, list } from '#engine';
import type { GuildSelectMain_C } from '#proto';
import { look } from '#ui/controls/look';
import { columnHeads } from '#ui/rows/ui/columnHeads';
import { heading, rows, searchBar } from './guildParts';
import { LegionListRenderUI } from './LegionListRenderUI';

export class LegionListUI extends layout(
  { width: 614, height: 880 },
  data<GuildSelectMain_C>(),
  searchBar({ y: 16 }),
  columnHeads({ y: 78 }, { 排名: 44, '帮派/帮主': 206, 人数: 392, 操作: 502 }),
  list('list', { ...rows, cell: LegionListRenderUI, y: 126, height: 658 }),
  label('lblTip', {
    ...heading,
    text: '尚未有玩家建立帮派\n您不妨先开个先头',
    align: 'center',
    leading: 12,
    centerX: 0,
    centerY: 0,
    visible: false,
  }),
  button('btnRadom', { ...look.sideButton, label: '随机加入', labelSize: 28, centerX: -130, bottom: 20 }),
  button('btnCreate', { ...look.mainButton, label: '创建帮派', labelSize: 28, centerX: 130, bottom: 20 }),
) {}
