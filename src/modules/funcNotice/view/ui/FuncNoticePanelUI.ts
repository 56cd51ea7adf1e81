import { Dialog, image, layoutOf, list } from '#engine';
import { FuncNoticeItemUI } from './FuncNoticeItemUI';

export class FuncNoticePanelUI extends layoutOf(Dialog)(
  { width: 614, height: 734, y: 0 },
  image('', { skin: 'common/img_laShenDi.png', sizeGrid: '18,20,18,15', y: 6, width: 600, height: 715, centerX: 0 }),
  list('_list', { cell: FuncNoticeItemUI, y: 20, width: 579, height: 697, centerX: 0, spaceY: 8, vScrollBarSkin: '' }),
) {}
