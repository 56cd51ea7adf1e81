import { image, label, layout } from '#engine';
import { contestLook } from './contestLook';

export class TicketBoxUI extends layout(
  { width: 190, height: 44 },
  image('', { skin: 'common/img_moneyBg.png', sizeGrid: '0,25,0,25', left: 10, right: 4, centerY: 0 }),
  image('icon', { width: 44, height: 44 }),
  label('txt_count', { color: '#fbf9fa', left: 44, right: 38, centerY: 0, align: 'center' }),
  image('btn_add', { ...contestLook.plus, right: 2, centerY: 0 }),
) {}
