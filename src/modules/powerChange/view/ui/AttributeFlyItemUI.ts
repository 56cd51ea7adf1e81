import { image, layout } from '#engine';
import { fontImage } from '#ui/text/parts';

const font = { skin: 'powerChange/font_num1.png', chars: '+-.%0123456789', gap: -8 };

export class AttributeFlyItemUI extends layout(
  { width: 293, height: 35 },
  image('bg', { skin: 'powerChange/bgAttr.png', width: 293, height: 35 }),
  fontImage('fontPre', { ...font, x: 32, y: 3 }),
  image('imgAttr', { x: 56, y: -2 }),
  fontImage('fontValue', { ...font, x: 119, y: 2 }),
) {}
