import { data, image, label, layout } from '#engine';

export class HuntListItemGiftUI extends layout(
  { width: 150, height: 38 },
  data<{ id: number; counts: readonly number[] }>(),
  image('icon', { centerY: 0, width: 36, height: 36 }),
  label('txt_num', { x: 46, width: 104, centerY: 0 }),
) {}
