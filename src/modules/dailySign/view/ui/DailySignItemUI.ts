import { data, image, label, layout } from '#engine';
import { look } from '#ui/controls/look';
import { itemGridHBox } from '#ui/items/parts';

export class DailySignItemUI extends layout(
  { width: 180, height: 145 },
  data<{ readonly day: number; readonly isSigned: boolean }>(),
  image('', look.row),
  label('txt_day', { centerX: 0, y: 12, font: 'KaiTi', fontSize: 26, color: '#8a5a1e' }),
  itemGridHBox('itemBox', { type: 6, space: 6, align: 'center', left: 6, right: 6, y: 52, height: 76 }),
) {}
