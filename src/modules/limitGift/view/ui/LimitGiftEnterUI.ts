import { image, layout } from '#engine';
import { countdown } from '#ui/text/parts';

export class LimitGiftEnterUI extends layout(
  { width: 98, height: 110, right: 11, y: 545 },
  image('', { skin: 'mainUI/funIconBg.png', centerX: 0, y: 88 }),
  image('', { skin: 'mainUI/70713.png', width: 98, height: 88 }),
  countdown('txt_time', { y: 90, width: 98, align: 'center', fontSize: 17, color: '#00ff00' }),
) {}
