import { box, button, hbox, image, input, label, layout } from '#engine';
import { look } from '#ui/controls/look';
import { field } from './field';

export class ChangeNameUI extends layout(
  { width: 614, height: 330 },
  box(
    '',
    { x: 20, y: 20, width: 574, height: 140 },
    image('', look.inset),
    input('txtName', { ...field, prompt: '点击输入新昵称', centerX: 0, centerY: 0, width: 420 }),
  ),
  hbox(
    '',
    { centerX: 0, y: 180, space: 6, align: 'middle' },
    image('imgCard', { width: 48, height: 48 }),
    label('lblCount'),
  ),
  button('btnSure', { ...look.mainButton, label: '确 认', centerX: 0, bottom: 30 }),
) {}
