import { image, label, layout } from '#engine';
import { look } from '#ui/controls/look';
import { itemGrid } from '#ui/items/parts';

const light = { ...look.outlined, mouseEnabled: false };

export class ShenDiaoGridUI extends layout(
  { width: 110, height: 117, mouseThrough: true },
  image('item', { skin: 'common/img_chatHeadBg4.png', centerX: 0, centerY: 0, width: 100, height: 100 }),
  itemGrid('itemGrid', { onlyShowIcon: true, mouseAbled: false, centerX: 0, centerY: 0 }),
  image(
    'xd',
    { skin: 'shenDiao/img_di.png', x: 6, y: 10, width: 26, height: 48, mouseEnabled: false },
    label('', { text: '限\n定', color: '#fff3c4', fontSize: 17, centerX: 0, centerY: 0 }),
  ),
  label('txt_num', { ...light, centerX: 0, y: 82, fontSize: 20 }),
) {}
