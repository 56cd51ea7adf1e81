import { box, Dialog, image, label, layoutOf } from '#engine';

export class FuncOpenTipUI extends layoutOf(Dialog)(
  { width: 350, height: 336 },
  box(
    'effBox',
    { x: 173, y: 184, pivotX: 250, pivotY: 250, mouseEnabled: false },
    image('', { skin: 'res/ui/funcNotice/img_quan.png', width: 500, height: 500 }),
  ),
  image('bg', { skin: 'res/ui/funcNotice/img_funcBg.png', width: 350, height: 336 }),
  image('icon', { x: 72, y: 86 }),
  label('txt_time', {
    text: '(3s)',
    y: 332,
    width: 76,
    height: 23,
    centerX: 0,
    align: 'center',
    font: 'KaiTi',
    color: '#fefeff',
  }),
) {}
