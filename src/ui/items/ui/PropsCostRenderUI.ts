import type { ItemVO } from '#data/items/ItemVO';
import { data, hbox, image, label, layout } from '#engine';

export class PropsCostRenderUI extends layout(
  { width: 150, height: 29 },
  data<ItemVO | null | undefined>(),
  image('bgNum', { skin: 'common/img_numBg3.png', sizeGrid: '8,10,8,10', left: 21, right: 0, centerY: 0 }),
  hbox(
    'row',
    { align: 'middle', centerY: 0, space: 3 },
    image('imgProps', { width: 40, height: 40 }),
    label('txtNum', { text: '0/0', color: '#09a93e' }),
  ),
) {}
