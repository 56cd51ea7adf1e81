import { button, data, image, label, layout } from '#engine';
import type { MemberVO } from '#proto';
import { look } from '#ui/controls/look';
import { accent, memberHead, rowButton } from './guildParts';

export class LegionHallRenderUI extends layout(
  { width: 574, height: 106 },
  data<MemberVO>(),
  image('', look.row),
  memberHead({ x: 12, y: 9 }),
  label('txtName', { x: 108, y: 20, width: 180 }),
  label('fontPower', { ...accent, x: 108, y: 58 }),
  label('lblContribute', { fontSize: 21, x: 358, anchorX: 0.5, centerY: 0 }),
  label('lblOnline', { fontSize: 21, x: 502, anchorX: 0.5 }),
  button('btnPostion', { ...look.sideButton, ...rowButton, labelSize: 22, right: 14, bottom: 12 }),
) {}
