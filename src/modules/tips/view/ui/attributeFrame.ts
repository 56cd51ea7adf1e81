import { image, vbox } from '#engine';

const frame = { skin: 'common/img_jlKuang.png', sizeGrid: '12,12,12,12', left: 0, right: 0, top: 0, bottom: 0 };

/** A frame with base attributes on the left, and on the right what a piece does in a fight. */
export const attributeFrame = [
  image('', frame),
  vbox('boxBase', { x: 22, y: 12, space: 6 }),
  vbox('boxFight', { x: 220, y: 12, width: 230, space: 10 }),
] as const;
