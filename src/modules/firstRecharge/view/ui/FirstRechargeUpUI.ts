import { image, layoutOf, part } from '#engine';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';
import { SuccessPopup } from '#ui/messages/SuccessPopup';
import { mhtml } from '#ui/text/parts';

const skill = { x: 90, width: 540, align: 'center', wordWrap: true, leading: 6, mouseEnabled: false } as const;

export class FirstRechargeUpUI extends layoutOf(SuccessPopup)(
  { height: 734, titleSkin: 'firstRecharge/img_upTitle.png' },
  part(RoleDisplay)('figure', { x: 360, y: 460, bodyScale: 0.9, mouseEnabled: false }),
  mhtml('txt_before', { ...skill, y: 500, color: '#fbf9fa' }),
  image('', { skin: 'firstRecharge/img_arrow.png', centerX: 0, y: 552, width: 40, height: 40, mouseEnabled: false }),
  mhtml('txt_after', { ...skill, y: 608, color: '#fff60f' }),
) {}
