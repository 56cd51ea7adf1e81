import { image, layoutOf, part, vbox } from '#engine';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';
import { SuccessPopup } from '#ui/messages/SuccessPopup';
import { mhtml } from '#ui/text/parts';

const skill = { width: 540, align: 'center', wordWrap: true, leading: 6 } as const;

export class FirstRechargeUpUI extends layoutOf(SuccessPopup)(
  { height: 734, titleSkin: 'firstRecharge/img_upTitle.png' },
  part(RoleDisplay)('figure', { x: 360, y: 460, bodyScale: 0.9, mouseEnabled: false }),
  vbox(
    'texts',
    { x: 90, y: 500, width: 540, space: 18, align: 'center', mouseEnabled: false },
    mhtml('txt_before', { ...skill, color: '#fbf9fa' }),
    image('', { skin: 'firstRecharge/img_arrow.png', width: 40, height: 40 }),
    mhtml('txt_after', { ...skill, color: '#fff60f' }),
  ),
) {}
