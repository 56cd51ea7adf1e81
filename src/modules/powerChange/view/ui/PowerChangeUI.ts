import { image, layout } from '#engine';
import { fontImage } from '#ui/text/parts';

export class PowerChangeUI extends layout(
  { width: 313, height: 74, mouseEnabled: false },
  image('bg', { skin: 'common/img_powerDi.png', sizeGrid: '0,40,0,40', y: 4, width: 313, height: 70 }),
  image('imgPower', { skin: 'common/power2.png', x: 42, y: 21 }),
  fontImage('bmpPower', { skin: 'common/numPower.png', chars: '0123456789.万亿', gap: -28, x: 120, y: 25 }),
  fontImage('addPower', {
    skin: 'powerChange/font_powerAdd.png',
    chars: '0123456789+',
    gap: -28,
    x: 219,
    y: 48,
    anchorX: 0.5,
    anchorY: 0.5,
  }),
) {}
