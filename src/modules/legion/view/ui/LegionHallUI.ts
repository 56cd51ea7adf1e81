import { box, button, data, image, label, layout, list } from '#engine';
import type { GuildMain_C } from '#proto';
import { look } from '#ui/controls/look';
import { goalBar } from '#ui/controls/parts';
import { columnHeads } from '#ui/rows/ui/columnHeads';
import { copyButton, editButton, guildCard, rows } from './guildParts';
import { LegionHallRenderUI } from './LegionHallRenderUI';

export class LegionHallUI extends layout(
  { width: 614, height: 980 },
  data<GuildMain_C>(),
  box(
    '',
    { x: 20, y: 14, width: 574, height: 270 },
    image('', look.row),
    ...guildCard,
    button('btnChangeName', { ...editButton, y: 12 }),
    button('btnCopyid', { ...copyButton, right: 16, y: 55 }),
    label('txtWeixin', { fontSize: 21, x: 138, y: 94, width: 346 }),
    button('btnCopyWx', { ...copyButton, right: 16, y: 91 }),
    goalBar('bar', { x: 138, y: 132, width: 420 }),
    box(
      'boxNotice',
      { x: 12, y: 168, width: 550, height: 90 },
      image('', look.inset),
      label('txtNotice', {
        x: 14,
        y: 10,
        width: 522,
        height: 72,
        fontSize: 20,
        wordWrap: true,
        leading: 4,
        overflow: 'scroll',
      }),
    ),
  ),
  columnHeads({ y: 294 }, { 帮派成员: 140, '今日/历史贡献': 358, 上次登录: 502 }),
  list('list', { ...rows, cell: LegionHallRenderUI, y: 342, height: 548 }),
  button('btnManager', { ...look.mainButton, label: '管 理', centerX: 0, bottom: 18 }),
) {}
