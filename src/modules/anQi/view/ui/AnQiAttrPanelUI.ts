import { button, Dialog, image, label, layoutOf, list } from '#engine';
import { look } from '#ui/controls/look';
import { tabPlus } from '#ui/controls/parts';
import { AnQiAttrItem2UI } from './AnQiAttrItem2UI';
import { AnQiAttrItemUI } from './AnQiAttrItemUI';

const rows = { x: 38, y: 76, width: 574, height: 700, vScrollBarSkin: '' } as const;

export class AnQiAttrPanelUI extends layoutOf(Dialog)(
  { width: 651, height: 880 },
  image('', look.dialog),
  label('txt_name', { ...look.dialogTitle, centerX: 0, y: 22 }),
  list('_list1', { ...rows, cell: AnQiAttrItemUI }),
  list('_list2', { ...rows, cell: AnQiAttrItem2UI }),
  tabPlus('tab', {
    skin: 'common/tab_plus1.png',
    stateNum: 2,
    labelStateNum: 2,
    labelSkin: 'anQi/lb1.png,anQi/lb2.png',
    space: 8,
    centerX: 0,
    y: 790,
  }),
  button('btn_close', look.close),
) {}
