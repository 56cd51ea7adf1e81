import type { ItemGetWayVO } from '#data/items/ItemGetWayVO';
import { button, data, image, label, layout } from '#engine';

export class PropsGetWayRenderUI extends layout(
  { width: 438, height: 62 },
  data<ItemGetWayVO>(),
  image('btnJump', { skin: 'common/img_hengBg2.png', sizeGrid: '10,10,10,10', left: 0, right: 0, height: 62 }),
  image('imgTj', { skin: 'propsGetWay/tj.png', x: 10, centerY: 0, mouseEnabled: false }),
  label('txtName', { left: 20, right: 232, centerY: 0 }),
  label('txtWay', { right: 63, width: 162, centerY: 0, align: 'right', color: '#2c925b' }),
  button('', { skin: 'common/btn_yuan.png', right: 12, centerY: 0 }),
) {}
