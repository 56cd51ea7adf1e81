import { data, hbox, image, label, layout } from '#engine';
import type { PropsVO } from '#proto';
import { look } from '#ui/controls/look';
import { itemGrid } from '#ui/items/parts';

export class DaoLvYouLiEndGridUI extends layout(
  { width: 99, height: 132 },
  data<PropsVO>(),
  image('headBg', { skin: 'common/bgHead.png', scaleX: 0.9, scaleY: 0.9, visible: false }),
  itemGrid('itemGrid'),
  hbox(
    'numBox',
    { centerX: 0, y: 100, align: 'middle' },
    image('', { skin: 'daoLv/img_xin.png', width: 30, height: 30 }),
    label('txt_num', { ...look.outlined, fontSize: 21 }),
  ),
) {}
