import { box, Dialog, image, label, layoutOf } from '#engine';

const RAYS = 'res/ui/funcNotice/img_quan.png';
const GROUND = 'res/ui/funcNotice/img_funcBg.png';
/** The tip lasts only seconds. */
export const TIP_PICTURES = [RAYS, GROUND];

export class FuncOpenTipUI extends layoutOf(Dialog)(
  { width: 350, height: 336 },
  box(
    'effBox',
    { x: 173, y: 184, pivotX: 250, pivotY: 250, mouseEnabled: false },
    image('', { skin: RAYS, width: 500, height: 500 }),
  ),
  image('bg', { skin: GROUND, width: 350, height: 336 }),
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
