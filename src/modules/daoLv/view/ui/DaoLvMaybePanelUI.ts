import { Dialog, image, label, layoutOf, list } from '#engine';
import { filled } from '#ui/controls/look';
import { smallWindow } from '#ui/controls/plates';
import { ItemGridRender100 } from '#ui/items/ItemGridRender100';
import { bandHeading } from '#ui/text/headings';

export class DaoLvMaybePanelUI extends layoutOf(Dialog)(
  { width: 540, height: 500, centerX: 0, centerY: 0 },
  ...smallWindow('txt_mapName'),
  bandHeading('可能获得的奖励', 84),
  list('_list1', { cell: ItemGridRender100, x: 52, y: 134, height: 124, repeatX: 4, spaceX: 12, vScrollBarSkin: '' }),
  bandHeading('可能偶遇的道侣', 264),
  image(
    'headBg',
    { skin: 'res/head/4.png', centerX: 0, y: 314, width: 108, height: 108 },
    image('head', filled),
    image('img_mask', { ...filled, skin: 'daoLv/img_mask.png' }),
  ),
  label('txt_name', { font: 'KaiTi', fontSize: 27, centerX: 0, y: 430 }),
) {}
