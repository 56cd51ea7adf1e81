import { button, data, image, label, layout } from '#engine';
import type { MemberVO } from '#proto';
import { look } from '#ui/controls/look';
import { portrait, stagePlate } from '#ui/players/parts';
import { accent, rowButton } from './guildParts';

const small = { ...rowButton, width: 96, centerY: 0 } as const;

export class LegionAuditRenderUI extends layout(
  { width: 574, height: 104 },
  data<MemberVO>(),
  image('', look.row),
  portrait('portrait', { x: 12, centerY: 0 }),
  label('txtName', { x: 112, y: 9, width: 240 }),
  stagePlate({ x: 122, y: 38 }),
  label('fontPower', { ...accent, fontSize: 20, x: 112, y: 72 }),
  button('btnRefuse', { ...look.sideButton, ...small, label: '拒绝', right: 114 }),
  button('btnAgree', { ...look.mainButton, ...small, label: '同意', right: 12 }),
) {}
