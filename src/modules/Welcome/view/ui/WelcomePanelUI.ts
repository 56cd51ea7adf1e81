import { box, button, Dialog, image, layoutOf } from '#engine';
import { movieBitmap } from '#ui/animation/parts';

export class WelcomePanelUI extends layoutOf(Dialog)(
  { width: 940, height: 504 },
  box(
    'boxPicture',
    { width: 940, height: 504, centerX: 0, centerY: 0 },
    image('imgBg', { skin: 'res/bg/welcomebg.png', right: 0, bottom: 0, width: 940, height: 504 }),
    button(
      'btnStart',
      {
        skin: 'res/ui/mainUI/btn_start.png',
        labelFont: 'KaiTi',
        labelSize: 26,
        labelColors: '#ead3ad',
        labelStroke: 2,
        labelStrokeColor: '#5b4205',
        centerX: 0,
        bottom: 36,
        width: 260,
        height: 80,
      },
      movieBitmap('shine', { x: 130, y: 40, alignCenter: true, rateGapTime: 120, autoPlay: true, mouseEnabled: false }),
    ),
  ),
) {}
