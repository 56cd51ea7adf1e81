import { button, checkBox, Dialog, image, label, layoutOf, list, panel } from '#engine';
import { look } from '#ui/controls/look';
import { tabPlus } from '#ui/controls/parts';
import { PreviewPropsItemUI } from './PreviewPropsItemUI';
import { LIGHT, toolTabs } from './toolLook';

export class PreviewPropsUI extends layoutOf(Dialog)(
  { width: 720, height: 1280 },
  image('', { skin: 'common/img_tipsBg.png', sizeGrid: '14,14,14,14', left: 0, right: 0, top: 0, bottom: 0 }),
  label('', { name: 'drag', width: 715, height: 56 }),
  checkBox('chkRank', {
    skin: 'common/checkbox.png',
    stateNum: 2,
    label: '按权重排序',
    labelColors: LIGHT,
    selected: true,
    x: 20,
    y: 12,
  }),
  panel(
    'tabPanel',
    { x: 2, y: 58, width: 717, height: 63, hScrollBarSkin: '' },
    tabPlus('tab', { ...toolTabs, skin: 'common/tab_plus5.png', x: 8 }),
  ),
  list('list', {
    cell: PreviewPropsItemUI,
    x: 3,
    y: 123,
    width: 714,
    height: 1153,
    repeatX: 7,
    spaceX: 3,
    vScrollBarSkin: '',
  }),
  button('btnClose', { ...look.close, right: 4, top: 2 }),
) {}
