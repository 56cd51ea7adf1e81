import { image, label, layoutOf } from '#engine';
import { itemGridHBox } from '#ui/items/parts';
import { SuccessPopup } from '#ui/messages/SuccessPopup';
import { ornateHeading } from '#ui/text/headings';
import { celebratedHero, petLook, petStars } from '../petParts';

const arrow = (y: number) => image('', { skin: 'common/img_jt1.png', x: 412, y, width: 24, height: 24 });

export class PetEatSuccessUI extends layoutOf(SuccessPopup)(
  { height: 697, titleSkin: 'res/bg/img_tun_success.png' },
  ...celebratedHero(),
  petStars('hboxStar', { centerX: 0, y: 398, space: 2 }),
  ornateHeading('主角加成', 430),
  label('lblAttr', { x: 190, y: 472, leading: 8, color: '#fbf9fa' }),
  arrow(474),
  arrow(509),
  arrow(544),
  label('lblNewAttrVal', { x: 456, y: 472, leading: 8, color: '#6ef76e' }),
  itemGridHBox('itemBox', { ...petLook.attributes, type: 2, x: 10, y: 586, width: 700, height: 84, space: 3 }),
) {}
