import { image, layout } from '#engine';

export class MonthCardBoxUI extends layout(
  { width: 200, height: 270 },
  image('imgCard', { x: 6, y: 6, width: 188, height: 258 }),
  image('imgSelect', {
    skin: 'common/img_select.png',
    sizeGrid: '10,10,10,10',
    width: 200,
    height: 270,
    visible: false,
  }),
) {}
