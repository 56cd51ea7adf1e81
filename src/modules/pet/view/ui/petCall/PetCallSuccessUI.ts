/*
 * Extends the success popup with the hero just called, the bonus for the role and a row of items.
 */
import { data, layoutOf } from '#engine';
import type { PetCallDraw_C } from '#proto';
import { itemGridHBox } from '#ui/items/parts';
import { SuccessPopup } from '#ui/messages/SuccessPopup';
import { attributeList } from '#ui/rows/parts';
import { ornateHeading } from '#ui/text/headings';
import { celebratedAttributes, celebratedHero, petLook } from '../petParts';

/**
 * With a height of 106 the attributes end at 456 + 106 = 562, above the items at 568.
 */
export class PetCallSuccessUI extends layoutOf(SuccessPopup)(
  { height: 690 },
  data<PetCallDraw_C>(),
  ...celebratedHero(),
  ornateHeading('主角加成', 408),
  attributeList('lblAttr', { ...celebratedAttributes, x: 160, y: 456, width: 400, columns: 1 }),
  itemGridHBox('itemBox', { ...petLook.attributes, centerX: 0, y: 568, width: 640, space: 8 }),
) {}
