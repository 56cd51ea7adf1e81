import { box, image, label, layout } from '#engine';
import { movieBone } from '#ui/animation/parts';
import { filled, look } from '#ui/controls/look';
import { mhtml } from '#ui/text/parts';
import { onPlate, plate, veil } from './anQiParts';

export class AnQiFightGridUI extends layout(
  { width: 196, height: 200 },
  image('di', { skin: 'anQi/img_tz.png', centerX: 0, bottom: 0, width: 196, height: 76 }),
  movieBone('body', { x: 98, y: 80, scaleX: 0.8, scaleY: 0.8, mouseEnabled: false }),
  image('qualityBg', { ...plate, centerX: 0, bottom: 6 }, label('txt_lv', onPlate)),
  box(
    'feng',
    filled,
    image('', { skin: 'anQi/img_wjf.png', centerX: 0, y: 6, width: 100, height: 100 }),
    image('', { skin: 'common/img_whiteBg4.png', sizeGrid: '12,12,12,12', x: 8, y: 108, width: 180, height: 34 }),
    mhtml('txt_unlock', { x: 12, y: 114, width: 172, fontSize: 20, align: 'center' }),
  ),
  box(
    'noTips',
    { ...filled, visible: false },
    image('', veil),
    image(
      '',
      { ...look.darkPlate, left: 0, right: 0, centerY: 0, height: 34 },
      label('', { ...look.outlined, text: '类型不符', centerX: 0, centerY: 0, fontSize: 21 }),
    ),
  ),
) {}
