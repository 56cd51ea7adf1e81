import { data, image, label, layout } from '#engine';
import type { GuildVO } from '#proto';
import { look } from '#ui/controls/look';
import { placeMark } from '#ui/players/parts';
import { accent, muted } from './guildParts';

export class LegionRankRenderUI extends layout(
  { width: 574, height: 92 },
  data<GuildVO>(),
  image('', look.row),
  placeMark('place', { x: 12, centerY: 0 }),
  image('imgFlag', { x: 80, centerY: 0, width: 68, height: 68 }),
  label('lblLegionName', { x: 160, y: 16, width: 260 }),
  label('lblLeaderName', { ...muted, x: 160, y: 50, width: 260 }),
  label('fontPower', { ...accent, fontSize: 24, x: 494, anchorX: 0.5, centerY: 0 }),
) {}
