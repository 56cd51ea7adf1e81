import { button, data, image, label, layout } from '#engine';
import type { GuildAssistVO } from '#proto';
import { look } from '#ui/controls/look';
import { mhtml } from '#ui/text/parts';
import { memberHead, muted, rowButton } from './guildParts';

export class LegionHelpRenderUI extends layout(
  { width: 574, height: 120 },
  data<GuildAssistVO>(),
  image('', look.row),
  memberHead({ x: 14, y: 16 }),
  label('lblName', { x: 112, y: 14, width: 300 }),
  label('lblDes', { ...muted, x: 112, y: 48, width: 300 }),
  mhtml('lblHelpNum', { fontSize: 20, x: 112, y: 80, width: 300 }),
  button('btnHelp', {
    ...look.mainButton,
    ...rowButton,
    label: '协助加速',
    width: 134,
    height: 50,
    right: 14,
    centerY: 0,
  }),
  image('imgHasHelp', { skin: 'legion/img_hasHelp.png', right: 22, centerY: 0 }),
) {}
