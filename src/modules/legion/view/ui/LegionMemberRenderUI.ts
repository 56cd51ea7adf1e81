import { data, image, label, layout } from '#engine';
import type { MemberVO } from '#proto';
import { look } from '#ui/controls/look';
import { stagePlate } from '#ui/players/parts';
import { accent, memberHead } from './guildParts';

export class LegionMemberRenderUI extends layout(
  { width: 574, height: 106 },
  data<MemberVO>(),
  image('', look.row),
  memberHead({ x: 12, y: 9 }),
  label('txtName', { x: 112, y: 18, width: 270 }),
  stagePlate({ x: 122, y: 56 }),
  label('fontPower', { ...accent, fontSize: 23, right: 24, centerY: 0 }),
) {}
