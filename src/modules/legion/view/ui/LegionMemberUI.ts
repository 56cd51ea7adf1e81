import { box, button, Dialog, data, image, label, layoutOf, list } from '#engine';
import type { GuildQuery_C } from '#proto';
import { look } from '#ui/controls/look';
import { lightDialog } from '#ui/messages/ui/lightDialog';
import { accent, guildCard, rows } from './guildParts';
import { LegionMemberRenderUI } from './LegionMemberRenderUI';

export class LegionMemberUI extends layoutOf(Dialog)(
  { width: 640, height: 870 },
  data<GuildQuery_C>(),
  ...lightDialog('帮派信息'),
  box(
    '',
    { x: 33, y: 82, width: 574, height: 180 },
    image('', look.inset),
    ...guildCard,
    label('fontPower', { ...accent, right: 16, y: 58 }),
    label('txtAnd', {
      x: 138,
      y: 96,
      width: 420,
      height: 74,
      fontSize: 20,
      color: '#6f7d80',
      wordWrap: true,
      leading: 4,
      overflow: 'scroll',
    }),
  ),
  list('list', { ...rows, cell: LegionMemberRenderUI, x: 33, top: 272, bottom: 34 }),
  button('btnApply', { ...look.mainButton, label: '申请', centerX: 0, bottom: 30 }),
) {}
