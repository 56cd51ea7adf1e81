import { data, image, layout, list } from '#engine';
import { look } from '#ui/controls/look';
import type { GroundRow, PreyRow } from '../../HuntConfig';
import { HuntListItemGiftUI } from './HuntListItemGiftUI';

export class HuntListItemUI extends layout(
  { width: 574, height: 134 },
  data<{ kind: PreyRow; ground: GroundRow }>(),
  image('', look.row),
  image('logo', { x: 8, y: 8, width: 36, height: 36 }),
  image('item', { x: 54, centerY: 0, width: 72, height: 72 }),
  image('body1', { x: 270, y: 67, anchorX: 0.5, anchorY: 0.5 }),
  list('giftList', { cell: HuntListItemGiftUI, x: 414, centerY: 0, maxHeight: 122 }),
) {}
