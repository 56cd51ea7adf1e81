import { Dialog, image, layoutOf, list } from '#engine';

const arrow = { skin: 'common/img_jt5.png', anchorX: 0.5, anchorY: 0.5, centerY: 0 } as const;

/** A row of cells between two arrows. */
export class HListUI extends layoutOf(Dialog)(
  { width: 600, height: 110 },
  list('list', { left: 40, right: 40, centerY: 0, repeatY: 1, hScrollBarSkin: '' }),
  image('imgLeftArrow', { ...arrow, left: 0, rotation: 90 }),
  image('imgRightArrow', { ...arrow, right: 0, rotation: -90 }),
) {}
