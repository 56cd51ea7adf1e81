import { box, image, label, layoutOf } from '#engine';
import { movieBone } from '#ui/animation/parts';
import { SuccessPopup } from '#ui/messages/SuccessPopup';
import { namePlate } from '#ui/players/parts';
import { ornateHeading } from '#ui/text/headings';
import { mhtml } from '#ui/text/parts';

const level = { y: 424, fontSize: 28, color: '#fbf9fa' } as const;
const text = { centerX: 0, width: 556, align: 'center', color: '#fbf9fa', wordWrap: true } as const;

export class FaBaoGXPanelUI extends layoutOf(SuccessPopup)(
  { height: 742 },
  image('', { skin: 'res/bg/img_faZhenBg.png', centerX: 0, y: 108, width: 310, height: 310, mouseEnabled: false }),
  movieBone('body', { x: 360, y: 262, mouseEnabled: false }),
  namePlate('plate', { x: 112, y: 140 }),
  label('txt_lv1', { ...level, centerX: -80 }),
  image('jt', { skin: 'common/img_jt1.png', centerX: 0, y: 422 }),
  label('txt_lv2', { ...level, centerX: 80, color: '#6ef76e' }),
  label('txt_lv3', { ...level, centerX: 0, color: '#6ef76e' }),
  ornateHeading('技能效果', 468),
  mhtml('txt_desc', { ...text, y: 514, fontSize: 22, leading: 6 }),
  box(
    'attrJcBox',
    { y: 580, width: 720, mouseEnabled: false },
    ornateHeading('属性加成', 0),
    mhtml('txt_attr', { ...text, y: 46, leading: 6 }),
  ),
) {}
