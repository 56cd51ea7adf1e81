import { button, checkBox, Dialog, hbox, image, label, layoutOf } from '#engine';
import { look } from '#ui/controls/look';
import { smallWindow } from '#ui/controls/plates';

export class DongTianRefreshTipUI extends layoutOf(Dialog)(
  { width: 540, height: 390, centerX: 0, centerY: 0 },
  ...smallWindow('', '提 示'),
  label('', { text: '刷新后会补满福地内的物资', centerX: 0, y: 116, fontSize: 26 }),
  checkBox('btn_check', { ...look.checkBox, label: '本次登陆不再提示', centerX: 0, y: 176 }),
  hbox(
    '',
    { centerX: 0, y: 240, space: 6, align: 'middle' },
    image('', { skin: 'common/img_iconStone.png' }),
    label('txt_count', {}),
  ),
  button('btn_refresh', { ...look.mainButton, label: '刷 新', centerX: 0, bottom: 40 }),
) {}
