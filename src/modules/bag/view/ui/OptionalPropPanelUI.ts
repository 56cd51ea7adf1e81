import type { ItemVO } from '#data/items/ItemVO';
import { button, data, image, label, layout, list } from '#engine';
import { giftWindow, useButton } from './giftWindow';
import { OptionalPropItemUI } from './OptionalPropItemUI';

export class OptionalPropPanelUI extends layout(
  { width: 630, height: 865, centerX: 0, centerY: 0 },
  data<ItemVO>(),
  ...giftWindow,
  label('lblSelect', { text: '已选择', font: 'KaiTi', fontSize: 27, color: '#09a93e', centerX: 0, y: 212 }),
  image('', { skin: 'common/img_hdzbBg.png', sizeGrid: '8,8,8,8', x: 24, y: 256, width: 582, height: 510 }),
  list('list', { cell: OptionalPropItemUI, x: 35, y: 266, width: 560, height: 490, spaceY: 5, vScrollBarSkin: '' }),
  button('btnUse', { ...useButton, bottom: 24 }),
) {}
