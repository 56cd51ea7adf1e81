import { box, button, Dialog, hbox, image, input, label, layoutOf, panel } from '#engine';
import { toolButton, toolInput } from './toolLook';

const FIRST_ROW = 40;
const SECOND_ROW = 74;
const ground = { skin: 'common/blackAlpha.png', sizeGrid: '1,1,1,1' };
const light = { color: '#eeeeee' };
export const logButton = { ...toolButton, width: 45, height: 25 };

export class DebugPanelUI extends layoutOf(Dialog)(
  { width: 135, height: 150, mouseThrough: true },
  box(
    '',
    { name: 'drag', width: 357, height: 36 },
    image('', { ...ground, left: 0, right: 0, top: 0, bottom: 0 }),
    button('btnHide', { ...toolButton, label: '《', labelSize: 18, labelPadding: '0,10,0,0', x: 3, y: 3, width: 30 }),
    label('txtMousePos', { x: 40, width: 314, height: 36, fontSize: 15, color: '#eeeeee', valign: 'middle' }),
  ),
  image('', { ...ground, y: 36, width: 135, height: 72 }),
  button('btnHtml', { ...toolButton, label: 'HTML', x: 3, y: FIRST_ROW }),
  button('btnSkill', { ...toolButton, label: 'skill', x: 47, y: FIRST_ROW }),
  button('btnProto', { ...toolButton, label: 'proto', x: 91, y: FIRST_ROW }),
  button('btnItem', { ...toolButton, label: 'item', x: 3, y: SECOND_ROW }),
  button('btnCloth', { ...toolButton, label: 'cloth', x: 47, y: SECOND_ROW }),
  button('btnElement', { ...toolButton, label: 'layer', x: 91, y: SECOND_ROW }),
  button('', { ...toolButton, label: 'Skill', x: 135, y: SECOND_ROW, visible: false }),
  box(
    'boxPanel',
    { y: 110, width: 357, height: 700, visible: false },
    image('', { skin: 'common/textinput.png', sizeGrid: '8,8,8,8', left: 0, right: 0, top: 0, bottom: 0 }),
    panel(
      '',
      { x: 3, y: 4, width: 351, height: 25, hScrollBarSkin: '' },
      hbox('strip', { space: 3 }, button('btnAll', { ...logButton, label: '协议' })),
    ),
    button('btnClear', { ...logButton, label: '清除', x: 3, y: 33 }),
    button('btnCopy', { ...logButton, label: '拷贝', x: 51, y: 33 }),
    button('btnRefresh', { ...logButton, label: '刷新', x: 99, y: 33 }),
    input('txtInput', {
      ...toolInput,
      text: '输入命令',
      x: 150,
      y: 32,
      width: 204,
      height: 27,
      fontSize: 15,
      align: 'left',
      padding: '0,8,0,8',
    }),
    label('txtTime', { ...light, x: 5, y: 62, width: 348, height: 20, fontSize: 14 }),
    panel(
      'txtPanel',
      { x: 2, width: 353, top: 84, bottom: 5, vScrollBarSkin: '' },
      label('txtLog', { ...light, width: 350, fontSize: 12, wordWrap: true }),
    ),
  ),
) {}
