import { box, button, Dialog, image, label, layoutOf } from '#engine';
import { movieBitmap } from '#ui/animation/parts';
import { mhtml } from '#ui/text/parts';

const choice = { stateNum: 1, centerY: 110, width: 260, height: 260 };
const glow = { x: 130, y: 130, alignCenter: true, mouseEnabled: false };
const ground = { skin: 'common/img_tipsBg.png', sizeGrid: '20,20,20,20', width: 310 };
const description = {
  x: 20,
  top: 8,
  bottom: 8,
  width: 270,
  fontSize: 22,
  leading: 8,
  color: '#fbf9fa',
  valign: 'middle',
  wordWrap: true,
} as const;
const mask = { skin: 'common/blackAlpha.png', sizeGrid: '2,2,2,2', top: 0, bottom: 0, width: 360, mouseEnabled: false };

export class ZdfsChoosePanelUI extends layoutOf(Dialog)(
  { width: 720, height: 1280 },
  image('bg', { skin: 'res/bg/img_zdfsBg2.jpg', centerY: 0, width: 720, height: 1560 }),
  image('ground1', { ...ground, x: 25 }, mhtml('txt_desc1', description)),
  image('ground2', { ...ground, x: 385 }, mhtml('txt_desc2', description)),
  button('btn_xx', { skin: 'zdfs/btn_1.png', ...choice, x: 50 }, movieBitmap('eff1', glow)),
  button('btn_xm', { skin: 'zdfs/btn_2.png', ...choice, x: 410 }, movieBitmap('eff2', glow)),
  image('img_mask1', mask),
  image('img_mask2', { ...mask, x: 360 }),
  box(
    'zdBox',
    { centerX: 0, centerY: -350, width: 220, height: 220 },
    movieBitmap('eff', { ...glow, x: 110, y: 110 }),
    image('zd', { skin: 'zdfs/img_zd.png', width: 220, height: 220 }),
  ),
  image(
    '',
    { skin: 'common/img_numBg2.png', sizeGrid: '0,16,0,16', centerX: 0, centerY: 370, width: 420, height: 52 },
    label('txt_tip', {
      text: '每天仅有1次择道重修机会',
      x: 20,
      width: 334,
      centerY: 0,
      align: 'center',
      color: '#fbf9fa',
    }),
    button('btn_tanHao', { skin: 'common/img_notice.png', stateNum: 1, right: 14, centerY: 0, width: 42, height: 42 }),
  ),
  box(
    'boxTop',
    { top: 0, width: 720, height: 130, mouseThrough: true },
    button('btn_back', { skin: 'zdfs/btn_lwhs.png', x: 28, y: 36, width: 70, height: 70 }),
  ),
) {}
