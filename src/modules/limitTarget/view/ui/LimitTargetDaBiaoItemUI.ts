import { data, hbox, image, label, layout } from '#engine';
import { look } from '#ui/controls/look';
import type { Rung } from '../../targetRules';

const upper = { centerX: 0, y: 10, width: 14, height: 50 } as const;
const lower = { centerX: 0, y: 60, width: 14, height: 81 } as const;

export class LimitTargetDaBiaoItemUI extends layout(
  { width: 574, height: 170, mouseThrough: true },
  data<Rung>(),
  image('upperGround', { ...upper, skin: 'limitTarget/img_bar.png' }),
  image('upperFill', { ...upper, skin: 'limitTarget/img_barFill.png' }),
  image('', { ...lower, skin: 'limitTarget/img_bar.png' }),
  image('lowerFill', { ...lower, skin: 'limitTarget/img_barFill.png' }),
  image('imgCircle', { skin: 'limitTarget/img_d1.png', centerX: 0, y: 39, width: 116, height: 42 }),
  label('txt_goal', { ...look.outlined, centerX: 0, y: 48, fontSize: 21 }),
  image(
    'boxStart',
    { skin: 'common/img_hdzbTitleBg.png', sizeGrid: '0,20,0,20', centerX: 0, y: 136, width: 100, height: 32 },
    label('', { text: '达标', font: 'KaiTi', color: '#5a3a12', centerX: 0, centerY: 0 }),
  ),
  hbox('rewards', { y: 18, space: 12 }),
) {}
