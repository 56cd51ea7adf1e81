import { button, image, label, layout } from '#engine';
import { look } from '../../controls/look';
import { itemGridHBox } from '../../items/parts';

/** What a place or a band of places in a ranking wins. */
export class YiShouRqGiftRankItemUI extends layout(
  { width: 574, height: 108 },
  image('bg', look.row),
  image('rank', { x: 70, anchorX: 0.5, centerY: 0 }),
  label('txt_rank', { x: 10, width: 120, centerY: 0, align: 'center', fontSize: 27, color: '#8a4b1c' }),
  itemGridHBox('_list', { type: 2, space: 10, x: 140, y: 12, width: 376, height: 86 }),
  button('btnDetail', { skin: 'common/btn_xiang.png', right: 12, centerY: 0, visible: false }),
) {}
