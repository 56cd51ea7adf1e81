import { data, image, layout, list } from '#engine';
import type { DTLogVO } from '#proto';
import { DongTianRecordItemUI } from './DongTianRecordItemUI';

export class DongTianRecordPanelUI extends layout(
  { width: 614, height: 730 },
  data<readonly DTLogVO[]>(),
  list('_list', { cell: DongTianRecordItemUI, x: 9, y: 12, width: 596, height: 704, spaceY: 6, vScrollBarSkin: '' }),
  image('imgEmpty', { skin: 'res/bg/img_kkry.png', centerX: 0, centerY: 0, visible: false }),
) {}
