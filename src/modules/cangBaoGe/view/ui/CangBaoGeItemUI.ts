import { data, image, label, layout } from '#engine';

export interface Cut {
  readonly place: number;
  readonly name: string;
  readonly num: number;
}

export class CangBaoGeItemUI extends layout(
  { width: 540, height: 42 },
  data<Cut>(),
  label('txt_now', { x: 12, centerY: 0 }),
  label('', { text: '议价', color: '#6f7d80', x: 380, centerY: 0 }),
  image('', { skin: 'common/img_iconStone.png', x: 432, centerY: 0, width: 32, height: 32 }),
  label('txt_val', { color: '#2c925b', x: 470, centerY: 0 }),
) {}
