import type { ItemVO } from '#data/items/ItemVO';
import { button, data, image, label, layout } from '#engine';
import type { RuneMainVO } from '#proto';

const action = { skin: 'common/btn_3.png', width: 110, height: 44, bottom: 14, labelSize: 23, labelColors: '#fefeff' };

export class RuneTipsUI extends layout(
  { width: 250, height: 146 },
  data<RuneMainVO | ItemVO | null | undefined>(),
  image('', { skin: 'common/img_tipsBg2.png', sizeGrid: '10,14,10,12', left: 0, right: 0, top: 0, bottom: 0 }),
  label('lblName', { centerX: 0, y: 16 }),
  label('lblContent', { centerX: 0, y: 50, fontSize: 22, color: '#fbf9fa' }),
  button('btnRemove', { ...action, label: '卸 下', centerX: 0 }),
  button('btnAdd1', { ...action, label: '镶嵌一', left: 12 }),
  button('btnAdd2', { ...action, label: '镶嵌二', right: 12 }),
) {}
