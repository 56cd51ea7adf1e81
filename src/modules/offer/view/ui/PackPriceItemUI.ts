import { button, data, image, layout } from '#engine';
import { fontImage } from '#ui/text/parts';
import { priceDigits } from './offerLook';

const whole = { left: 0, right: 0, height: 44 } as const;
const tab = { skin: 'common/tab_plus6.png', stateNum: 2, mouseEnabled: false, ...whole } as const;

export class PackPriceItemUI extends layout(
  { width: 132, height: 44 },
  data<{ readonly giftPackId: number; readonly rmb: number; readonly isSoldOut: boolean }>(),
  button('', tab),
  button('selectBox', { ...tab, selected: true }),
  fontImage('_num1', { ...priceDigits, centerX: 0, centerY: 0 }),
  image(
    'imgMask',
    { skin: 'common/img_alphaBg.png', ...whole },
    image('', { skin: 'common/img_gou2.png', right: 0, centerY: 0, width: 40, height: 40 }),
  ),
) {}
