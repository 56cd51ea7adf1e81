import { button, Dialog, hbox, image, label, layoutOf } from '#engine';
import { look } from '#ui/controls/look';
import { itemGridHBox } from '#ui/items/parts';

export class MiFaResetPanelUI extends layoutOf(Dialog)(
  { width: 657, height: 411 },
  image('', look.dialog),
  image('', { skin: 'miFa/img_title3.png', centerX: 0, y: 14 }),
  button('btn_close', look.close),
  label('txt_desc', { text: '重置将返回所有升级材料', centerX: 0, y: 98 }),
  itemGridHBox('_list', { centerX: 0, y: 146, width: 580, align: 'center', space: 16 }),
  hbox(
    'moneyBox',
    { centerX: 0, y: 268, align: 'middle', space: 4 },
    image('', { skin: 'common/img_iconStone.png', width: 40, height: 40 }),
    label('txt_money', {}),
  ),
  button('btn_get', { ...look.mainButton, label: '重 置', centerX: 0, bottom: 30 }),
) {}
