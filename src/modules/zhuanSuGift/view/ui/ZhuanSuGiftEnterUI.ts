/*
 * Lays out the gift's entry icon, a framed head with a title and a green countdown below it.
 */
import { image, layout } from '#engine';
import { countdown } from '#ui/text/parts';

/**
 * The countdown is as wide as the icon, 98, so its text is centred.
 */
export class ZhuanSuGiftEnterUI extends layout(
  { width: 98, height: 110, right: 11, y: 440 },
  image(
    'bg',
    { skin: 'mainUI/img_zsGiftDk.png', centerX: 0, width: 84, height: 84 },
    image('head', { centerX: 0, centerY: 0, scaleX: 0.7, scaleY: 0.7 }),
  ),
  image('', { skin: 'mainUI/img_zsGiftTitle.png', centerX: 0, y: 60 }),
  image('timeBg', { skin: 'mainUI/funIconBg.png', centerX: 0, y: 88 }),
  countdown('txt_time', { y: 90, width: 98, align: 'center', fontSize: 17, color: '#00ff00' }),
) {}
