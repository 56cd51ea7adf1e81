import { Dialog, image, layoutOf, list } from '#engine';
import { look } from '#ui/controls/look';
import { ItemGrid80 } from '#ui/items/ItemGrid80';
import { ornateHeading } from '#ui/text/headings';

export class MiningCopyTipUI extends layoutOf(Dialog)(
  { width: 480, height: 680 },
  image('', { ...look.inset, skin: 'common/img_tipsBg.png', sizeGrid: '14,14,14,14' }),
  ornateHeading('属性预览', 18),
  list('list', {
    cell: ItemGrid80,
    x: 35,
    y: 72,
    height: 580,
    repeatX: 4,
    spaceX: 30,
    spaceY: 20,
    selectEnable: false,
    vScrollBarSkin: '',
  }),
) {}
