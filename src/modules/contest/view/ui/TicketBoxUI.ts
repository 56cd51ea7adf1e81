import { image, label, layout } from '#engine';
import { look } from '#ui/controls/look';
import { contestLook } from './contestLook';

export class TicketBoxUI extends layout(
  { width: 190, height: 44 },
  image('', { ...look.moneyPlate, left: 10, right: 4, centerY: 0 }),
  image('icon', { width: 44, height: 44 }),
  label('txt_count', { color: '#fbf9fa', left: 44, right: 38, centerY: 0, align: 'center' }),
  image('btn_add', { ...contestLook.plus, right: 2, centerY: 0 }),
) {}
