import { data, image, layout } from '#engine';
import { itemGrid } from '../parts';

export class DaoLvRoleGridUI extends layout(
  { width: 106, height: 108 },
  data<number | string>(),
  itemGrid('itemGrid', { x: 4, y: 5, mouseEnabled: false, mouseAbled: false }),
  image('selectBox', {
    skin: 'common/img_select.png',
    sizeGrid: '10,10,10,10',
    width: 106,
    height: 108,
    visible: false,
  }),
) {}
