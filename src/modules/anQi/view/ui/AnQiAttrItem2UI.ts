import { box, data, htmlText, image, layout, part } from '#engine';
import { look } from '#ui/controls/look';
import type { AttributeStop } from '../../growthRows';
import { GrowthTrack } from './GrowthTrack';

export class AnQiAttrItem2UI extends layout(
  { width: 574, height: 150 },
  data<AttributeStop>(),
  part(GrowthTrack)('track', {}),
  box('', { left: 84, right: 0, top: 6, bottom: 6 }, image('', look.row)),
  htmlText('txt_desc', { x: 104, width: 450, centerY: 0, align: 'center', leading: 6 }),
) {}
