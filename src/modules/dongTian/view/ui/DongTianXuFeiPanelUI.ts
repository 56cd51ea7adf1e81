import { Dialog, image, layoutOf, part } from '#engine';
import { smallWindow } from '#ui/controls/plates';
import { countdown } from '#ui/text/parts';
import { HireOffers } from './HireOffers';

export class DongTianXuFeiPanelUI extends layoutOf(Dialog)(
  { width: 580, height: 520, centerX: 0, centerY: 0 },
  ...smallWindow('', '福娃总管'),
  image('', { skin: 'dongTian/img_manager.png', centerX: 0, y: 80, width: 150, height: 200 }),
  countdown('txt_time', { x: 40, y: 296, width: 500, align: 'center', color: '#2c925b' }),
  part(HireOffers)('offers', { centerX: 0, bottom: 40 }),
) {}
