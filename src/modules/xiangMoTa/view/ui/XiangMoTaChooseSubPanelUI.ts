import { button, Dialog, image, label, layoutOf, list } from '#engine';
import { look } from '#ui/controls/look';
import { bonusRows } from './XiangMoTaAttrGridUI';

export class XiangMoTaChooseSubPanelUI extends layoutOf(Dialog)(
  { width: 600, height: 470 },
  image('', look.dialog),
  label('', { ...look.dialogTitle, text: '加成', centerX: 0, y: 22 }),
  label('txt_tip', { text: '选择替换一个已拥有的被动加成效果', centerX: 0, y: 92 }),
  list('_list1', { ...bonusRows, y: 140, height: 206, vScrollBarSkin: '' }),
  button('btn_no', { ...look.sideButton, label: '取 消', centerX: -120, bottom: 36 }),
  button('btn_yes', { ...look.mainButton, label: '确 定', centerX: 120, bottom: 36 }),
  button('btn_close', look.close),
) {}
