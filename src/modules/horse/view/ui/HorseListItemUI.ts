import { image, label, layout } from '#engine';

const middle = { centerX: 0, centerY: 0 } as const;

/** A cell for a list of mounts. No window has one yet. */
export class HorseListItemUI extends layout(
  { width: 106, height: 108 },
  image('bg', { ...middle, skin: 'itemRes/img_itemBg0.png' }),
  image('icon', { ...middle, width: 86, height: 86 }),
  image('lock', { ...middle, skin: 'horse/img_suo.png' }),
  label('txt_use', { text: '使用中', centerX: 0, bottom: 8, fontSize: 20, color: '#2c925b' }),
  image('selectBox', { skin: 'horse/img_select.png', width: 106, height: 108, visible: false }),
) {}
