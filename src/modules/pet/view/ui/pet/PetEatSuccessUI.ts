/*
 * Extends the success popup with the hero, his stars, the role's bonus and a row of items, from
 * the top down.
 */
import { layoutOf } from '#engine';
import { itemGridHBox } from '#ui/items/parts';
import { SuccessPopup } from '#ui/messages/SuccessPopup';
import { attributeList } from '#ui/rows/parts';
import { ornateHeading } from '#ui/text/headings';
import { celebratedAttributes, celebratedHero, petLook, petStars } from '../petParts';

/**
 * celebratedAttributes brings a height of 106, so the list ends at 472 + 106 = 578, 8 above the
 * item row.
 */
export class PetEatSuccessUI extends layoutOf(SuccessPopup)(
  { height: 697, titleSkin: 'res/bg/img_tun_success.png' },
  ...celebratedHero(),
  petStars('hboxStar', { centerX: 0, y: 398, space: 2 }),
  ornateHeading('主角加成', 430),
  attributeList('lblAttr', { ...celebratedAttributes, x: 130, y: 472, width: 460, columns: 2, spaceX: 60 }),
  itemGridHBox('itemBox', { ...petLook.attributes, type: 2, x: 10, y: 586, width: 700, height: 84, space: 3 }),
) {}
