import type { BonusCellVO } from '#data/contests/XiangMoTaData';
import { box, data, image, layout } from '#engine';
import { fontImage } from '#ui/text/parts';

const whole = { width: 98, height: 98 };
const digits = { skin: 'xiangMoTa/font_num.png', chars: '0123456789-', gap: 0, centerX: 0 };

export class XiangMoTaAttrGridUI extends layout(
  whole,
  data<BonusCellVO>(),
  image(
    'lockBox',
    { ...whole, skin: 'itemRes/img_itemBg0.png' },
    image('', { skin: 'itemRes/img_lock.png', centerX: 0, y: 12 }),
    fontImage('needNum', { ...digits, y: 40 }),
    image('', { skin: 'xiangMoTa/img_unlock.png', centerX: 0, y: 63 }),
  ),
  box(
    'infoBox',
    whole,
    image('bg', whole),
    image('btn_add', { skin: 'itemRes/img_itemAdd.png', centerX: 0, centerY: 0 }),
    box('nameBox', whole, image('attrName', { centerX: 0, centerY: 0, width: 78, height: 78 })),
  ),
  image(
    'lvBg',
    {
      skin: 'itemRes/img_lvBg.png',
      sizeGrid: '8,10,8,10',
      right: 4,
      bottom: 4,
      width: 34,
      height: 26,
      mouseEnabled: false,
    },
    fontImage('txt_lv', { ...digits, centerY: 0 }),
  ),
  image('jt', { skin: 'common/img_jt3.png', right: 4, y: 4 }),
  image('selectBox', { tint: '#ff5a3c', ...whole, skin: 'common/img_select.png', visible: false, mouseEnabled: false }),
) {}

/** For lists of bonuses: four in a row. */
export const bonusRows = { cell: XiangMoTaAttrGridUI, repeatX: 4, spaceX: 30, spaceY: 10, centerX: 0 };
