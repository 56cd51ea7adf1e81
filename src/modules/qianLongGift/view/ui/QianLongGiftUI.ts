import { box, button, Dialog, data, image, layoutOf, part } from '#engine';
import type { DragonGiftVO } from '#proto';
import { movieBone } from '#ui/animation/parts';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';
import { itemGridHBox } from '#ui/items/parts';
import { fontImage } from '#ui/text/parts';

export class QianLongGiftUI extends layoutOf(Dialog)(
  { width: 685, height: 1017 },
  data<DragonGiftVO>(),
  image('', { skin: 'res/bg/img_qianLongGiftBg.png', x: 2, y: 2, width: 681, height: 1013 }),
  image('', { skin: 'qianLongGift/img_shade.png', x: 2, y: 520, width: 681, height: 495 }),
  image('', { skin: 'qianLongGift/img_k.png', sizeGrid: '24,24,24,24', width: 685, height: 1017 }),
  image('', { skin: 'qianLongGift/img_title1.png', centerX: 0, y: 30 }),
  image('desc1', { skin: 'qianLongGift/img_desc1.png', centerX: 0, y: 124 }),
  image('xk', { skin: 'qianLongGift/img_jd.png', centerX: 0, y: 492, width: 300, height: 100 }),
  box(
    'bodyBox',
    { x: 342, y: 526, mouseEnabled: false },
    part(RoleDisplay)('figure', { bodyScale: 0.6 }),
    movieBone('thing', { y: -160 }),
  ),
  image('desc2', { skin: 'qianLongGift/img_skillDesc1.png', centerX: 0, y: 620 }),
  image('', { skin: 'common/img_tipsBg2.png', sizeGrid: '10,14,10,12', x: 36, y: 690, width: 613, height: 160 }),
  image('', { skin: 'qianLongGift/img_xg.png', x: 28, y: 676 }),
  itemGridHBox('_list', { x: 52, y: 722, width: 581, height: 98, align: 'center' }),
  image('ygm', { skin: 'common/img_hasBuy.png', centerX: 0, y: 880, visible: false }),
  box(
    'buyBox',
    { centerX: 0, y: 890, width: 210, height: 70, visible: false },
    button('', { skin: 'common/btn_1.png', width: 210, height: 70 }),
    fontImage('rmb', { skin: 'common/font_rmb.png', chars: '0123456789.¥', centerX: 0, centerY: 0 }),
  ),
  button('btn_close', { skin: 'common/btn_close5.png', right: 16, y: 16, width: 46, height: 46 }),
) {}
