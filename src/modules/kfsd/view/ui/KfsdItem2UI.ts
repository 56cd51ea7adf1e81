import { button, data, image, layout } from '#engine';
import { look } from '#ui/controls/look';
import { itemGrid, itemGridHBox } from '#ui/items/parts';
import { mhtml } from '#ui/text/parts';
import type { ExchangeRow } from '../../kfsdRules';

export class KfsdItem2UI extends layout(
  { width: 590, height: 120 },
  data<ExchangeRow>(),
  image('', look.row),
  itemGrid('cost', { x: 24, y: 18 }),
  image('', { skin: 'kfsd/img_equals.png', x: 124, centerY: 0, width: 56, height: 64 }),
  itemGridHBox('_list2', { type: 2, space: 10, x: 196, y: 18, width: 210, height: 86 }),
  mhtml('txt_limit', { right: 6, y: 16, width: 170, align: 'center', fontSize: 22 }),
  button('btn_dh', { ...look.mainButton, label: '兑 换', labelSize: 28, right: 20, y: 50, width: 142, height: 52 }),
  image('ysx', { skin: 'kfsd/img_yi.png', right: 30, centerY: 0, visible: false }),
) {}
