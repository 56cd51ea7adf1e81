import { button, Dialog, data, label, layoutOf } from '#engine';
import type { MemberVO } from '#proto';
import { look } from '#ui/controls/look';
import { lightDialog } from '#ui/messages/ui/lightDialog';
import { memberHead } from './guildParts';

const choice = { ...look.sideButton, labelSize: 28, width: 240, centerX: 0 } as const;

export class LegionManagerUI extends layoutOf(Dialog)(
  { width: 460, height: 490 },
  data<MemberVO>(),
  ...lightDialog('帮派信息'),
  memberHead({ centerX: 0, y: 90 }),
  label('lblName', { centerX: 0, y: 188, width: 400, align: 'center' }),
  button('btnInfo', { ...choice, ...look.mainButton, labelSize: 28, label: '帮派信息', y: 238 }),
  button('btnAction', { ...choice, ...look.mainButton, labelSize: 28, label: '帮派动态', y: 312 }),
  button('btnDissolution', { ...choice, y: 386 }),
) {}
