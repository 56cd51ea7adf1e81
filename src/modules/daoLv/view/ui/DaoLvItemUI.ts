import { data, image, label, layout } from '#engine';
import type { TaoistCoupleVO } from '#proto';
import { filled, look } from '#ui/controls/look';
import { mhtml } from '#ui/text/parts';

export class DaoLvItemUI extends layout(
  { width: 188, height: 280 },
  data<TaoistCoupleVO>(),
  image('bg', filled),
  image('body', { centerX: 0, y: 8, width: 180, height: 210 }),
  image(
    'imgMask',
    { skin: 'daoLv/img_mask.png', left: 3, right: 3, top: 3, bottom: 3 },
    image('', { skin: 'common/img_lock.png', x: 10, y: 10 }),
  ),
  image(
    '',
    { ...look.darkPlate, left: 8, right: 8, bottom: 8, height: 66 },
    label('txt_name', { font: 'KaiTi', fontSize: 26, color: '#f7e6b5', centerX: 0, y: 5 }),
    mhtml('txt_attr', { y: 36, width: 172, align: 'center', color: '#fbf9fa' }),
  ),
  image(
    'xin',
    { skin: 'daoLv/img_xin.png', x: 6, y: 6, width: 56, height: 56 },
    label('txt_xin', { ...look.outlined, centerX: 0, centerY: -2 }),
  ),
) {}
