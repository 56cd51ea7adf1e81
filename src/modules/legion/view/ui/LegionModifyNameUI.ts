import { button, Dialog, data, image, input, label, layoutOf } from '#engine';
import { look } from '#ui/controls/look';
import { costLine } from '#ui/items/parts';
import { lightDialog } from '#ui/messages/ui/lightDialog';
import { field, heading } from './guildParts';

export class LegionModifyNameUI extends layoutOf(Dialog)(
  { width: 560, height: 340, isModal: true },
  data<'name' | 'contact'>(),
  ...lightDialog(),
  image('imgTitle', { centerX: 0, centerY: -132 }),
  label('lbl', { ...heading, x: 44, y: 124 }),
  input('txtName', { ...field, x: 166, y: 114, width: 350 }),
  costLine('cost', { centerX: 0, bottom: 98 }),
  button('btnModify', { ...look.mainButton, label: '确 认', centerX: 0, bottom: 34 }),
) {}
