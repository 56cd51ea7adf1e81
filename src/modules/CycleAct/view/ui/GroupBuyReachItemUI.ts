import { box, data, image, label, layout } from '#engine';
import type { GroupBuyReachVO } from '#proto';
import { look } from '#ui/controls/look';
import { itemGrid } from '#ui/items/parts';

export class GroupBuyReachItemUI extends layout(
  { width: 115, height: 131 },
  data<GroupBuyReachVO>(),
  image('', { skin: 'groupBuy/img_yuan.png', centerX: 0, y: 2, width: 92, height: 92 }),
  box('boxItem', { centerX: 0, y: 16, width: 64, height: 64 }, itemGrid('item', { onlyShowIcon: true })),
  label('txtPropNum', { ...look.outlined, right: 12, y: 68, fontSize: 19, mouseEnabled: false }),
  image('bgReachNum', {
    skin: 'common/img_numBg3.png',
    sizeGrid: '0,16,0,16',
    centerX: 0,
    y: 100,
    width: 60,
    height: 29,
  }),
  image('imgReach', { skin: 'groupBuy/img_dacheng.png', centerX: 0, y: 99, width: 76, height: 31 }),
  label('lblReachNum', { ...look.outlined, centerX: 0, y: 102, fontSize: 20 }),
  image('imgGot', { skin: 'common/img_hasGet.png', centerX: 0, y: 14, width: 90, height: 69, mouseEnabled: false }),
) {}
