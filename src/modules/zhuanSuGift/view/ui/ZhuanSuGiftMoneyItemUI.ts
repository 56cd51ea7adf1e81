/*
 * Lays out a price tab whose selected look, price in picture digits and ticked mask lie one above
 * the other.
 */
import { button, data, image, layout } from '#engine';
import type { XiaKeGiftShopVO } from '#proto';
import { fontImage } from '#ui/text/parts';

const size = { width: 110, height: 44 } as const;
/**
 * Shared by both tabs, so they cover each other exactly; neither takes the mouse itself.
 */
const tab = { skin: 'common/tab_plus6.png', stateNum: 2, mouseEnabled: false, ...size } as const;

export class ZhuanSuGiftMoneyItemUI extends layout(
  size,
  data<XiaKeGiftShopVO>(),
  button('', tab),
  button('selectBox', { ...tab, selected: true }),
  fontImage('_num1', { skin: 'common/font_rmb.png', chars: '0123456789.¥', centerX: 0, centerY: 0 }),
  image(
    'imgMask',
    { skin: 'zhuanSuGift/img_hd.png', ...size },
    image('', { skin: 'common/img_gou2.png', right: 0, centerY: 0, width: 40, height: 40 }),
  ),
) {}
