import { image, label, layout } from '#engine';

export class AttrRenderUI extends layout(
  { width: 200, height: 30 },
  label('txtCurrName', { width: 90, centerY: 0 }),
  label('txtCurrValue', { x: 90, width: 112, centerY: 0, align: 'right' }),
  image('imgArrow', { skin: 'common/img_jt3.png', x: 205, centerY: 0 }),
  label('txtNextValue', { color: '#00ff48', x: 234, centerY: 0 }),
) {}
