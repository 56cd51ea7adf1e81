import { box, button, checkBox, data, image, label, layout, list } from '#engine';
import type { PropsVO } from '#proto';
import { look } from '#ui/controls/look';
import { itemGrid } from '#ui/items/parts';
import { mhtml } from '#ui/text/parts';

export class ShenDiaoChooseItemUI extends layout(
  { width: 160, height: 170 },
  data<{ readonly stack: PropsVO; readonly isMarked: boolean }>(),
  image('', look.row),
  itemGrid('itemGrid', { centerX: 0, y: 10 }),
  label('txt_name', { centerX: 0, y: 97, width: 150, align: 'center', fontSize: 21 }),
  checkBox('btn_check', { ...look.checkBox, centerX: 0, y: 128, mouseEnabled: false }),
  box('btn_mark', { y: 96, width: 160, height: 74 }),
) {}

export class ShenDiaoChoosePanelUI extends layout(
  { width: 614, height: 736 },
  mhtml('txt_desc', { text: '稀有奖励(已选1个可选1个)', centerX: 0, y: 26 }),
  list('_list', {
    cell: ShenDiaoChooseItemUI,
    x: 37,
    y: 72,
    width: 557,
    height: 562,
    repeatX: 3,
    spaceX: 30,
    spaceY: 26,
    vScrollBarSkin: '',
  }),
  button('btn_yes', { ...look.mainButton, label: '确定选择', centerX: 0, bottom: 24 }),
) {}
