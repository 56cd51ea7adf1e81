import { image, label, layout } from '#engine';

export class AttrRender1UI extends layout(
  { left: 0, right: 0 },
  label('txtCurrName', { width: 123 }),
  label('txtCurrValue', { width: 112, right: 0, align: 'right' }),
  image('imgArrow', { skin: 'common/img_jt3.png', right: 0, y: 3 }),
  label('txtNextValue', { y: 32, left: 0, right: 0, fontSize: 19, color: '#556067', leading: 4, wordWrap: true }),
) {}
