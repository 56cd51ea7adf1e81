import { image, label, layoutOf } from '#engine';
import { SuccessPopup } from '#ui/messages/SuccessPopup';
import { ornateHeading } from '#ui/text/headings';
import { mhtml } from '#ui/text/parts';

export class JianFaSuccessPanelUI extends layoutOf(SuccessPopup)(
  { height: 513, centerY: -150, hasEffect: false },
  image('', { skin: 'jianFa/img_d3.png', centerX: 0, y: 106, width: 180, height: 180 }),
  image('icon', { centerX: 0, y: 146, width: 100, height: 100 }),
  image('', { skin: 'jianFa/img_d2.png', centerX: 0, y: 270, width: 160, height: 40 }),
  label('txt_name', { centerX: 0, y: 277, width: 150, align: 'center', fontSize: 25 }),
  ornateHeading('技能效果', 334),
  mhtml('txt_desc', { centerX: 0, y: 386, width: 556, align: 'center', leading: 6, color: '#fbf9fa', wordWrap: true }),
) {}
