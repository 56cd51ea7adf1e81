import { button, Dialog, data, image, input, label, layoutOf } from '#engine';
import { look } from '#ui/controls/look';
import { lightDialog } from '#ui/messages/ui/lightDialog';
import { heading, textArea } from './guildParts';

export class LegionModifyAimUI extends layoutOf(Dialog)(
  { width: 614, height: 480, isModal: true },
  data<'notice' | 'declaration'>(),
  ...lightDialog(),
  image('imgTitle', { centerX: 0, centerY: -202 }),
  label('lbl', { ...heading, x: 44, y: 90 }),
  input('txtAim', { ...textArea, x: 40, y: 130, width: 534, height: 234, maxChars: 120 }),
  button('btnModify', { ...look.mainButton, label: '确 认', centerX: 0, bottom: 34 }),
) {}
