import { button, Dialog, image, label, layoutOf, list, part } from '#engine';
import { contestLook } from '#modules/contest/view/ui/contestLook';
import { look } from '#ui/controls/look';
import { DouFaTickets } from '../DouFaTickets';
import { DouFaLogItemUI } from './DouFaLogItemUI';

export class DouFaLogPanelUI extends layoutOf(Dialog)(
  { width: 629, height: 880 },
  image('', look.dialog),
  label('', { ...contestLook.dialogTitle, text: '日志' }),
  button('btnClose', look.close),
  part(DouFaTickets)('tickets', { right: 28, y: 84, keepsCap: true }),
  list('_list', { cell: DouFaLogItemUI, centerX: 0, y: 138, width: 574, height: 712, spaceY: 6, vScrollBarSkin: '' }),
  image('imgEmpty', contestLook.nothing),
) {}
