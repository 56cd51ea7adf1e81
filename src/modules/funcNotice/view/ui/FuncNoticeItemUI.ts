import { button, data, image, layout } from '#engine';
import type { XianZongVO } from '#proto';
import { itemGridHBox } from '#ui/items/parts';
import { mhtml } from '#ui/text/parts';

const wrapped = { fontSize: 20, valign: 'middle', wordWrap: true } as const;

export class FuncNoticeItemUI extends layout(
  { width: 579, height: 93 },
  data<XianZongVO>(),
  image('', { skin: 'common/img_itemBg.png', sizeGrid: '32,39,38,32', left: 0, right: 0, top: 0, bottom: 0 }),
  image('logo', { skin: 'funcNotice/70104.png', x: 3, centerY: 0 }),
  itemGridHBox('_list', { x: 338, y: 13, width: 104, height: 100, scaleX: 0.7, scaleY: 0.7, type: 2 }),
  image('ylq', { skin: 'common/img_hasGet.png', x: 427, centerY: 0, visible: false }),
  button('btn_get', {
    skin: 'common/btn_3.png',
    x: 433,
    y: 24,
    label: '领 取',
    labelColors: '#fefeff',
    labelSize: 23,
    labelPadding: '-1,0,0,0',
  }),
  mhtml('txt_lock', {
    ...wrapped,
    x: 427,
    y: 4,
    width: 137,
    height: 85,
    color: '#e74444',
    align: 'center',
    mouseEnabled: false,
  }),
  mhtml('txt_name', { x: 172, y: 8, width: 156, height: 23 }),
  mhtml('txt_desc', { ...wrapped, x: 172, y: 32, width: 156, height: 56, leading: 0 }),
) {}
