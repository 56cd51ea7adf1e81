import { button, data, image, label, layout } from '#engine';
import type { GuildVO } from '#proto';
import { look } from '#ui/controls/look';
import { placeMark } from '#ui/players/parts';
import { muted, rowButton } from './guildParts';

export interface OfferedGuild {
  readonly guild: GuildVO;
  readonly isApplied: boolean;
}

export class LegionListRenderUI extends layout(
  { width: 574, height: 98 },
  data<OfferedGuild>(),
  image(
    'imgBg',
    look.row,
    placeMark('place', { x: 12, centerY: 0 }),
    image('imgFlag', { x: 80, centerY: 0, width: 72, height: 72 }),
    label('txtName', { x: 160, y: 18, width: 190 }),
    label('txtLead', { ...muted, x: 160, y: 54, width: 190 }),
    label('txtNum', { x: 392, anchorX: 0.5, centerY: 0 }),
  ),
  button('btnHandler', { ...look.mainButton, ...rowButton, right: 14, centerY: 0 }),
) {}
