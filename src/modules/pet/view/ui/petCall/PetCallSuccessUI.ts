import { data, label, layoutOf } from '#engine';
import type { PetCallDraw_C } from '#proto';
import { itemGridHBox } from '#ui/items/parts';
import { SuccessPopup } from '#ui/messages/SuccessPopup';
import { ornateHeading } from '#ui/text/headings';
import { celebratedHero, petLook } from '../petParts';

export class PetCallSuccessUI extends layoutOf(SuccessPopup)(
  { height: 690 },
  data<PetCallDraw_C>(),
  ...celebratedHero(),
  ornateHeading('主角加成', 408),
  label('lblAttr', { centerX: 0, y: 456, leading: 8, color: '#fbf9fa' }),
  itemGridHBox('itemBox', { ...petLook.attributes, centerX: 0, y: 568, width: 640, space: 8 }),
) {}
