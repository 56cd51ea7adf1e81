import { box, data, image, layout, part } from '#engine';
import { look } from '#ui/controls/look';
import { attributeList } from '#ui/rows/parts';
import type { AttributeStop } from '../../growthRows';
import { GrowthTrack } from './GrowthTrack';

export class AnQiAttrItem2UI extends layout(
  { width: 574, height: 150 },
  data<AttributeStop>(),
  part(GrowthTrack)('track', {}),
  box('', { left: 84, right: 0, top: 6, bottom: 6 }, image('', look.row)),
  attributeList('txt_desc', { x: 104, y: 16, width: 440, height: 118, columns: 1, align: 'center', isCentred: true }),
) {}
