import { box, button, checkBox, comboBox, Dialog, image, input, label, layoutOf, list, panel } from '#engine';
import { look } from '#ui/controls/look';
import { tabPlus } from '#ui/controls/parts';
import { PreviewClothItemUI } from './PreviewClothItemUI';
import { LIGHT, toolInput, toolTabs } from './toolLook';

const VALUES = 703;
const caption = (text: string, x: number) => label('', { text, x, y: VALUES + 5, fontSize: 20 });
const field = { ...toolInput, y: VALUES };
const edge = { width: 200, height: 2, backColor: '#ff0000' };
const attack = { skin: 'common/bnt_3_2.png', labelSize: 22, labelColors: '#fefeff', bottom: 16, visible: false };

export class PreviewClothUI extends layoutOf(Dialog)(
  { width: 720, height: 1280 },
  image('', look.dialog),
  label('', { name: 'drag', width: 720, height: 48 }),
  box(
    'boxScene',
    { x: 12, y: 60, width: 697, height: 634, backColor: '#3d3838' },
    box(
      'dizuo',
      { centerX: 0, y: 520 },
      box(
        'chi',
        { x: -100, y: -120, width: 200, height: 120 },
        box('lbltop', { ...edge, top: 0 }),
        box('lblbottom', { ...edge, bottom: 0 }),
      ),
    ),
    button('btnLeft', { skin: 'common/btn_page.png', x: 46, centerY: 0, anchorX: 0.5, anchorY: 0.5, rotation: 180 }),
    button('btnRight', { skin: 'common/btn_page.png', right: 20, centerY: 0 }),
    button('btnAtk1', { ...attack, label: '单击', centerX: -80 }),
    button('btnAtk2', { ...attack, label: '连击', centerX: 80 }),
  ),
  tabPlus('tabView', {
    ...toolTabs,
    skin: 'common/tab_plus5.png',
    labels: '特效,场景',
    x: 20,
    y: 66,
    selectedIndex: 0,
  }),
  label('', { text: '动作：', color: LIGHT, x: 414, y: 74 }),
  comboBox('comboAct', { skin: 'common/combobox.png', sizeGrid: '8,44,8,12', x: 484, y: 66, width: 216, height: 41 }),
  checkBox('chkLoop', {
    skin: 'common/checkbox.png',
    stateNum: 2,
    label: '循环播放',
    labelColors: LIGHT,
    selected: true,
    x: 540,
    y: 116,
  }),

  caption('身高：', 28),
  input('txtHeight', { ...field, text: '120', x: 88 }),
  caption('放缩：', 201),
  input('txtScale', { ...field, text: '1', x: 261 }),
  caption('速度：', 374),
  input('txtSpeed', { ...field, text: '1', x: 434 }),
  caption('耗时：', 547),
  input('timeAct', { ...field, text: '1', x: 607, width: 84 }),

  panel(
    'tabPanel',
    { x: 26, y: 748, width: 668, height: 55, hScrollBarSkin: '' },
    tabPlus('tab', { ...toolTabs, skin: 'common/tab_plus5.png', scaleX: 0.95, scaleY: 0.95 }),
  ),
  image('', { skin: 'common/img_laShenDi.png', sizeGrid: '12,12,12,12', x: 20, y: 804, width: 680, height: 432 }),
  list('list', {
    cell: PreviewClothItemUI,
    x: 27,
    y: 812,
    width: 666,
    height: 416,
    repeatX: 6,
    spaceX: 6,
    spaceY: 6,
    vScrollBarSkin: '',
  }),
  image('imgSelect', {
    skin: 'common/img_select.png',
    sizeGrid: '10,10,10,10',
    width: 106,
    height: 70,
    visible: false,
    mouseEnabled: false,
  }),
  button('btnClose', { ...look.close, right: 2, top: 0 }),
) {}
