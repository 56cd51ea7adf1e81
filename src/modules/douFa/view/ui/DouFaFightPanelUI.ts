import { button, Dialog, image, label, layoutOf, list, part } from '#engine';
import { contestLook } from '#modules/contest/view/ui/contestLook';
import { look } from '#ui/controls/look';
import { powerPlate } from '#ui/controls/plates';
import { costLine } from '#ui/items/parts';
import { DouFaTickets } from '../DouFaTickets';
import { DouFaFightItemUI } from './DouFaFightItemUI';

export class DouFaFightPanelUI extends layoutOf(Dialog)(
  { width: 629, height: 910 },
  image('', look.dialog),
  label('', { ...contestLook.dialogTitle, text: '挑战' }),
  button('btnClose', look.close),
  powerPlate('power', { x: 28, y: 86 }),
  part(DouFaTickets)('tickets', { right: 28, y: 84 }),
  list('_list', { cell: DouFaFightItemUI, centerX: 0, y: 138, width: 574, height: 644, spaceY: 6, vScrollBarSkin: '' }),
  costLine('refreshCost', { centerX: 0, y: 784, width: 300 }),
  button('btn_refresh', { ...look.sideButton, label: '刷 新', centerX: 0, bottom: 24 }),
) {}
