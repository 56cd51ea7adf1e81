/*
 * Lays out the common tooltip: background, scrolling content and a head with icon, name and two
 * lines of detail. The head comes last and so lies over the panel, which it overlaps by 8 pixels
 * (1 + 133 against 126). `txtType` and `lblCount` start at nearly the same place, so a tooltip
 * should fill just one of them, as `EquipTips` and `ItemTips` do.
 */
import type { ItemVO } from '#data/items/ItemVO';
import { box, data, image, label, layout, panel, vbox } from '#engine';
import { filled } from '#ui/controls/look';
import { itemGrid } from '#ui/items/parts';
import { mhtml } from '#ui/text/parts';

const light = '#fbf9fa';

export class BaseTipsUI extends layout(
  { width: 495, height: 453 },
  data<ItemVO | null | undefined>(),
  box(
    'tipBox',
    filled,
    box('boxBg', filled, image('outSurface', { ...filled, skin: 'common/img_tipsBg2.png', sizeGrid: '10,14,10,12' })),
    panel(
      'panel',
      { x: 2, y: 126, width: 491, height: 288, vScrollBarSkin: '' },
      vbox('_contentBox', { width: 460, space: 5, align: 'right', centerX: 0 }),
    ),
    box(
      'boxCom',
      { x: 7, y: 1, width: 485, height: 133, mouseThrough: true },
      itemGrid('icon', { x: 11, y: 21, mouseAbled: false, mouseEnabled: false }),
      label('txtName', { x: 133, y: 33, width: 256, fontSize: 25 }),
      label('testIDTxt', { x: 374, y: 11, width: 100, height: 20, fontSize: 18, color: '#A38D70', align: 'right' }),
      mhtml('txtType', { x: 134, y: 85, width: 130, font: 'KaiTi', color: light }),
      label('lblCount', { x: 133, y: 83, width: 337, wordWrap: true, color: light }),
    ),
  ),
) {}
