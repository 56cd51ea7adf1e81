import { box, image, layout } from '#engine';
import { movieBitmap } from '#ui/animation/parts';
import { mhtml } from '#ui/text/parts';

export class ZdfsItemUI extends layout(
  { width: 420, height: 403, mouseThrough: true },
  image('bg', { skin: 'zdfs/img_tai.png', y: 190, width: 420, height: 150, mouseEnabled: false }),
  image(
    'infoBg',
    {
      skin: 'common/img_numBg.png',
      sizeGrid: '8,10,8,10',
      centerX: 0,
      y: 296,
      width: 330,
      height: 40,
      mouseEnabled: false,
    },
    mhtml('txt_info', { centerY: 0, width: 330, fontSize: 22, align: 'center' }),
  ),
  image('img_state', { skin: 'zdfs/img_wcrw.png', x: 310, y: 236, mouseEnabled: false }),
  box(
    'djfsBox',
    { centerX: 0, y: 130, width: 220, height: 120, visible: false },
    movieBitmap('eff', { x: 110, y: 40, alignCenter: true, mouseEnabled: false }),
    image('', { skin: 'zdfs/img_jdfs.png', centerX: 0, centerY: 0 }),
  ),
  box('bodyBox', { x: 210, y: 236, mouseEnabled: false }),
) {}
