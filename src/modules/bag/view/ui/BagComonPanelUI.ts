import { box, button, Dialog, image, input, label, layoutOf } from '#engine';
import { look } from '#ui/controls/look';
import { itemGrid } from '#ui/items/parts';
import { mhtml } from '#ui/text/parts';

export class BagComonPanelUI extends layoutOf(Dialog)(
  { width: 651, height: 418 },
  image('imgBg', {
    skin: 'common/img_panelDimin.png',
    sizeGrid: '69,104,111,106',
    left: 0,
    right: 0,
    top: 0,
    bottom: 0,
  }),
  image('', { skin: 'common/img_laShenDi.png', sizeGrid: '15,21,21,19', x: 31, y: 70, width: 589, height: 240 }),
  label('lblDrag', { name: 'drag', left: 0, right: 0, height: 52 }),
  image('imgTitle', { skin: 'common/img_tips.png', centerX: 0, y: 11, mouseEnabled: false }),
  label('lblTitle', {
    text: '拆 分',
    font: 'KaiTi',
    fontSize: 32,
    color: '#fff60f',
    stroke: 1,
    centerX: 0,
    y: 14,
    mouseEnabled: false,
  }),
  itemGrid('ItemGrid', { centerX: 0, y: 84, width: 98, height: 98, showCount: false }),
  mhtml('nameTxt', { centerX: 0, y: 194, width: 456, height: 32, align: 'center', valign: 'middle', fontSize: 23 }),
  box(
    'spr',
    { x: 50, y: 243, width: 551, height: 44 },
    label('lblCountDes', { text: '道具', align: 'right', valign: 'middle', width: 104, height: 44 }),
    button('btnDel', { skin: 'common/btn_rec.png', x: 120, width: 44, height: 44 }),
    input('txtNum', {
      skin: 'common/img_numBg.png',
      x: 176,
      y: 2,
      width: 200,
      height: 40,
      align: 'center',
      editable: false,
    }),
    button('btnAdd', { skin: 'common/btn_add.png', x: 388, width: 44, height: 44 }),
    button('btnMax', { skin: 'common/btn_yuan.png', x: 444, y: 2, visible: false }),
  ),
  button('clickBtn', {
    ...look.mainButton,
    name: 'sure',
    label: '确 定',
    centerX: 0,
    bottom: 31,
  }),
  button('btnClose', look.close),
) {}
