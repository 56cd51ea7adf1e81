import { button, Dialog, data, label, layoutOf } from '#engine';
import type { MemberVO } from '#proto';
import { look } from '#ui/controls/look';
import { lightDialog } from '#ui/messages/ui/lightDialog';
import { memberHead } from './guildParts';

const choice = { ...look.mainButton, labelSize: 26, width: 210 } as const;

export class LegionAppointUI extends layoutOf(Dialog)(
  { width: 540, height: 490, isModal: true },
  data<MemberVO>(),
  ...lightDialog('职位变更'),
  memberHead({ centerX: 0, y: 90 }),
  label('lblName', { centerX: 0, y: 188 }),
  button('btnLeader', { ...choice, label: '盟主转让', centerX: -114, y: 238 }),
  button('btnViceLeader', { ...choice, label: '副盟主', centerX: 114, y: 238 }),
  button('btnOffice', { ...choice, label: '精英', centerX: -114, y: 312 }),
  button('btnCommon', { ...choice, label: '成员', centerX: 114, y: 312 }),
  button('btnKickout', { ...choice, skin: look.sideButton.skin, label: '逐出帮派', centerX: 0, y: 392 }),
) {}
