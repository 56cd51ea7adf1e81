import { box, data, htmlText, image, layout, part } from '#engine';
import { look } from '#ui/controls/look';
import type { SkillStop } from '../../growthRows';
import { GrowthTrack } from './GrowthTrack';

export class AnQiAttrItemUI extends layout(
  { width: 574, height: 150 },
  data<SkillStop>(),
  part(GrowthTrack)('track', {}),
  box('', { left: 84, right: 0, top: 6, bottom: 6 }, image('', look.row)),
  htmlText('txt_desc', {
    x: 220,
    width: 338,
    height: 126,
    centerY: 0,
    valign: 'middle',
    wordWrap: true,
    fontSize: 21,
    leading: 4,
  }),
) {}
