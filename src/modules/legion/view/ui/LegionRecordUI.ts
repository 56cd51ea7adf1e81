import { box, Dialog, data, image, label, layoutOf, panel } from '#engine';
import type { GuildActionVO } from '#proto';
import { look } from '#ui/controls/look';
import { lightDialog } from '#ui/messages/ui/lightDialog';
import { muted } from './guildParts';

export class LegionRecordUI extends layoutOf(Dialog)(
  { width: 640, height: 660 },
  data<readonly GuildActionVO[]>(),
  ...lightDialog('帮派动态'),
  box('', { x: 30, y: 84, width: 580, height: 506 }, image('', look.inset)),
  panel(
    'panel',
    { x: 48, y: 98, width: 544, height: 478, vScrollBarSkin: '' },
    label('lines', { width: 544, fontSize: 22, wordWrap: true, leading: 14 }),
  ),
  label('txtDate', { ...muted, text: '*最多保留200条*', centerX: 0, bottom: 32 }),
) {}
