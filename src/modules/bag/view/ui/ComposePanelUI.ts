import type { ItemGridVO } from '#data/items/ItemGridVO';
import { box, button, data, hbox, image, label, layout, slider } from '#engine';
import { look } from '#ui/controls/look';
import { itemGrid, itemList } from '#ui/items/parts';

/** Middles of the material and of the product. */
const MATERIAL = -160;
const PRODUCT = 160;

const caption = { font: 'SimHei', fontSize: 27, y: 491 } as const;
const count = { color: '#2c925b', y: 652 };
const loss = { color: '#e74444' };

export class ComposePanelUI extends layout(
  { width: 614, height: 846 },
  data<readonly ItemGridVO[]>(),
  image('', { skin: 'common/img_laShenDi.png', sizeGrid: '12,12,12,12', x: 20, y: 16, width: 574, height: 447 }),
  itemList('list', {
    type: 1,
    centerX: 0,
    y: 30,
    width: 522,
    height: 419,
    repeatX: 5,
    repeatY: 4,
    spaceX: 8,
    spaceY: 7,
    isDragEnable: false,
    isDropEnable: false,
  }),
  image(
    'imgSelect2',
    {
      skin: 'common/blackAlpha.png',
      sizeGrid: '1,1,1,1',
      width: 98,
      height: 98,
      visible: false,
      mouseEnabled: false,
    },
    image('', { skin: 'common/img_gou.png', centerX: 0, centerY: 0 }),
  ),

  image('', { skin: 'compose/img_propNameBg.png', scaleX: 0.82, scaleY: 0.82, centerX: MATERIAL, y: 492 }),
  label('', { ...caption, text: '消耗', centerX: MATERIAL }),
  image('', { skin: 'compose/img_propBg.png', centerX: MATERIAL, y: 530 }),
  itemGrid('item1', { centerX: MATERIAL, y: 540, width: 98, height: 98 }),
  label('num1', { ...count, color: '#e74444', centerX: MATERIAL }),

  image('', { skin: 'common/img_jt2.png', centerX: 0, y: 548 }),
  label('lblProbability', { text: '成功率:90%', color: '#2c925b', centerX: 0, y: 614 }),

  image('', { skin: 'compose/img_propNameBg.png', scaleX: 0.82, scaleY: 0.82, centerX: PRODUCT, y: 492 }),
  label('', { ...caption, text: '获得', centerX: PRODUCT }),
  image('', { skin: 'compose/img_propBg.png', centerX: PRODUCT, y: 530 }),
  itemGrid('item2', { centerX: PRODUCT, y: 540, width: 98, height: 98 }),
  label('num2', { ...count, centerX: PRODUCT }),

  image('', { ...look.divider, x: 20, y: 686, width: 574 }),
  hbox(
    'boxFail',
    { centerX: 0, y: 702, space: 8, align: 'middle' },
    image('imgFail', { skin: 'compose/img_breaks.png', width: 36, height: 36 }),
    label('lblFail1', { ...loss, text: '失败后损失' }),
    label('lblFail', loss),
  ),
  box(
    'boxHs',
    { centerX: 0, y: 692, width: 420, height: 48, visible: false },
    image('', { skin: 'compose/img_propAlpha.png', sizeGrid: '2,10,2,10', left: 0, right: 0, top: 0, bottom: 0 }),
    button('btnDel', { skin: 'common/btn_rec.png', x: 8, y: 2 }),
    slider('hs', { skin: 'common/buyCountSet.png', sizeGrid: '0,15,0,15', value: 1, x: 64, y: 9, width: 292 }),
    button('btnAdd', { skin: 'common/btn_add.png', right: 8, y: 2 }),
  ),
  button('btnCompose', { ...look.mainButton, label: '熔 铸', centerX: 0, bottom: 24 }),
  label('lblTips', { text: '材料不足', color: '#e74444', centerX: 0, bottom: 42 }),
) {}
