/*
 * Sets a title line above the attribute frame, whose box starts at 40 and stretches to the other
 * edges, so it grows with the whole.
 */
import { box, data, image, label, layout } from '#engine';
import type { EquipStrengthenVO } from '#proto';
import { attributeFrame } from './attributeFrame';

export class EquipTitleAttrBoxUI extends layout(
  { width: 459 },
  data<EquipStrengthenVO | undefined>(),
  image('', { skin: 'common/img_hw.png', x: 5, y: 12 }),
  image('', { skin: 'common/img_hw.png', x: 137, y: 12 }),
  label('lblTitle', { text: '淬炼属性', fontSize: 25, x: 32, y: 6 }),
  box('', { left: 0, right: 0, top: 40, bottom: 0 }, ...attributeFrame),
) {}
