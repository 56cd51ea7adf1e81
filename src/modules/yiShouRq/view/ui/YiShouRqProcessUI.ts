import { image, label, layout } from '#engine';
import { movieBitmap } from '#ui/animation/parts';
import { look } from '#ui/controls/look';
import { fontImage } from '#ui/text/parts';

const BAR = { x: 0, y: 34, width: 430, height: 30, sizeGrid: '0,12,0,12' };
const effect = { alignCenter: true, visible: false };

export class YiShouRqProcessUI extends layout(
  // The fight takes whatever has this name off its window before it tells its result.
  { name: 'bloodBar', width: 500, height: 96, centerX: 0, y: 300, mouseEnabled: false },
  image('', { ...BAR, skin: 'common/progBig.png' }),
  image('jd', { ...BAR, skin: 'yiShouRQ/img_jd.png' }),
  fontImage('txt_process', {
    skin: 'yiShouRQ/font_harm.png',
    chars: '0123456789/',
    gap: 0,
    align: 'center',
    width: 430,
    y: 37,
  }),
  movieBitmap('_eff1', { ...effect, source: 'res/animation/ysrqEff1.json', x: 215, y: 49 }),
  image('bx', { skin: 'common/img_chest.png', x: 410, y: 4 }),
  movieBitmap('_eff2', { ...effect, source: 'res/animation/ysrqEff2.json', x: 452, y: 46 }),
  image(
    'numBg',
    { ...look.darkPlate, x: 462, y: 62, width: 38, height: 28 },
    label('count', { color: '#fff60f', centerX: 0, centerY: 0 }),
  ),
) {}
