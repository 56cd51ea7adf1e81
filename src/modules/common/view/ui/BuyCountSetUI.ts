import type { ItemVO } from '#data/items/ItemVO';
import { box, button, data, image, label, layout, slider } from '#engine';
import { look } from '#ui/controls/look';
import { costLine, itemGrid } from '#ui/items/parts';
import { mhtml } from '#ui/text/parts';

export class BuyCountSetUI extends layout(
  { width: 614, height: 734 },
  data<ItemVO>(),
  box(
    '',
    { x: 20, y: 20, width: 574, height: 150 },
    image('', look.row),
    box('', { x: 26, centerY: 0, width: 98, height: 98, mouseEnabled: false }, itemGrid('item')),
    label('lblName', { x: 150, y: 34, width: 404, fontSize: 30 }),
    label('lblOwn', { x: 150, y: 86 }),
  ),
  image('', { skin: 'common/img_hdzbTitleBg.png', sizeGrid: '0,40,0,40', centerX: 0, y: 186, width: 300, height: 42 }),
  label('', { text: '道具信息', font: 'KaiTi', fontSize: 26, centerX: 0, y: 192 }),
  box(
    '',
    { x: 20, y: 238, width: 574, height: 186 },
    image('', look.inset),
    mhtml('txtDesc', { x: 22, y: 18, width: 530, height: 150, leading: 8, wordWrap: true, overflow: 'scroll' }),
  ),
  label('lblLimit', { color: '#e74444', right: 30, y: 454 }),
  label('lblCount', { fontSize: 26, centerX: 0, y: 452 }),
  button('btnLess', { skin: 'common/btn_rec.png', x: 50, y: 508, width: 44, height: 44 }),
  slider('slider', {
    skin: 'common/buyCountSet.png',
    sizeGrid: '0,10,0,10',
    x: 112,
    y: 515,
    width: 390,
    height: 30,
    min: 0,
  }),
  button('btnMore', { skin: 'common/btn_add.png', right: 50, y: 508, width: 44, height: 44 }),
  costLine('cost', { centerX: 0, bottom: 106, width: 300 }),
  button('btnBuy', { ...look.mainButton, label: '购 买', centerX: 0, bottom: 36 }),
) {}
