import { data, image, layout } from '#engine';
import { look } from '#ui/controls/look';
import { itemGrid } from '#ui/items/parts';
import { countdown, mhtml } from '#ui/text/parts';
import type { TargetEvent } from '../../targetRules';

export class LimitTargetEnterItemUI extends layout(
  { width: 590, height: 190 },
  data<TargetEvent>(),
  image('', look.row),
  image('imgEnter', { width: 590, height: 148 }),
  itemGrid('item', { x: 466, y: 25 }),
  countdown('txt_time', { x: 18, y: 154, width: 340, fontSize: 22 }),
  mhtml('txt_rank', { right: 18, y: 154, width: 220, align: 'right', fontSize: 22 }),
) {}
