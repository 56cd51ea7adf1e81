import { image, label, layout } from '#engine';

export class PreviewClothItemUI extends layout(
  { width: 106, height: 70 },
  image('', { skin: 'itemRes/img_propBg.png', sizeGrid: '12,12,12,12', left: 0, right: 0, top: 0, bottom: 0 }),
  label('lblName', {
    x: 4,
    width: 98,
    height: 70,
    font: 'KaiTi',
    fontSize: 16,
    color: '#000000',
    align: 'center',
    valign: 'middle',
    wordWrap: true,
  }),
) {}
