import { button, data, image, label, layout, list } from '#engine';
import type { EmailData } from '#proto';
import { look } from '#ui/controls/look';
import { MailItemUI } from './MailItemUI';

export class MailUI extends layout(
  { width: 614, height: 736 },
  data<readonly EmailData[]>(),
  image('img_null', { skin: 'res/bg/img_kong.png', centerX: 0, centerY: -40, visible: false }),
  list('_list', { cell: MailItemUI, x: 20, y: 20, width: 574, height: 616, spaceY: 8, vScrollBarSkin: '' }),
  button('btn_del', { ...look.sideButton, label: '删除已读', labelSize: 28, left: 20, bottom: 20 }),
  label('txt_num', { centerX: 0, bottom: 36 }),
  button('btn_get', { ...look.mainButton, label: '一键领取', labelSize: 28, right: 20, bottom: 20 }),
) {}
