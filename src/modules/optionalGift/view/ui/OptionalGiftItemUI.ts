import { data, image, layoutOf } from '#engine';
import type { SelectPackVO } from '#proto';
import { itemGridHBox } from '#ui/items/parts';
import { PackRow } from '#ui/rewards/PackRow';

export class OptionalGiftItemUI extends layoutOf(PackRow)(
  { width: 590 },
  data<SelectPackVO>(),
  image('imgAdd', { skin: 'optionalGift/img_add.png', x: 103, y: 73, width: 30, height: 30 }),
  itemGridHBox('slotBox', { x: 140, y: 50, width: 270, height: 76, type: 6, space: 10 }),
) {}
