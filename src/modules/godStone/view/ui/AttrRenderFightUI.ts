import { image, label, layout } from '#engine';

export class AttrRenderFightUI extends layout(
  { width: 284 },
  label('txtCurrName', { width: 130, y: 3 }),
  label('txtCurrValue', { x: 130, width: 112, y: 3, align: 'right' }),
  image('imgArrow', { x: 252, y: 15, anchorY: 0.5 }),
  label('txtDes', { y: 30, width: 284, fontSize: 18, color: '#4584a3', wordWrap: true }),
) {}
