import type { PortraitRow, WardrobeEntry } from '#data/roles/ClothConfig';
import { data, image, layout } from '#engine';
import { activatableMark, cellMarks } from './clothParts';

export class ClothHeadPopGridUI extends layout(
  { width: 150, height: 130 },
  data<WardrobeEntry<PortraitRow>>(),
  image('', { skin: 'cloth/img_popDi.png', x: 4, y: 4, width: 142, height: 122 }),
  image('img_pop', { centerX: 0, centerY: -4, width: 147, height: 83 }),
  ...cellMarks(),
  activatableMark(),
) {}
