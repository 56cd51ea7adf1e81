import { checkBox, label, layout } from '#engine';
import { LIGHT } from './toolLook';

export class ElementRowUI extends layout(
  { width: 589, height: 25 },
  checkBox('chk', { skin: 'common/checkbox_0.png', stateNum: 3 }),
  label('lbl', { x: 30, height: 25, font: 'SimSun', fontSize: 15, color: LIGHT, valign: 'middle' }),
) {}
