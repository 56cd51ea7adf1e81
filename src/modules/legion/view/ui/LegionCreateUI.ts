import { button, checkBox, image, input, label, layout } from '#engine';
import { look } from '#ui/controls/look';
import { costLine } from '#ui/items/parts';
import { field, heading, rowButton, textArea } from './guildParts';

const name = { ...heading, x: 30 } as const;
const entry = { x: 160, width: 424 } as const;
const long = { ...textArea, ...entry, height: 140, maxChars: 80 } as const;

export class LegionCreateUI extends layout(
  { width: 614, height: 800 },
  image('', { skin: 'legion/img_founding.png', x: 20, y: 16, width: 574, height: 190 }),
  image('imgFlag', { x: 414, y: 20, width: 128, height: 128 }),
  button('btnChange', { ...look.sideButton, ...rowButton, label: '更换', x: 420, y: 150 }),
  label('', { ...name, text: '帮派名称:', y: 236 }),
  input('txtName', { ...field, ...entry, y: 226, maxChars: 7 }),
  label('', { ...name, text: '帮派公告:', y: 302 }),
  input('txtNotice', { ...long, y: 292 }),
  label('', { ...name, text: '帮派宣言:', y: 458 }),
  input('txtDeclare', { ...long, y: 448 }),
  checkBox('chkAllowRadom', { ...look.checkBox, label: '允许随机加入', x: 160, y: 606 }),
  costLine('cost', { centerX: 0, bottom: 86 }),
  button('btnCreate', { ...look.mainButton, label: '创 建', centerX: 0, bottom: 22 }),
) {}
