import { data, image, label, layout } from '#engine';
import type { EmailData } from '#proto';
import { look } from '#ui/controls/look';
import { mhtml } from '#ui/text/parts';

const small = { y: 56, fontSize: 19, color: '#6f7d80' };

export class MailItemUI extends layout(
  { width: 574, height: 96 },
  data<EmailData>(),
  image('', look.row),
  image('img_letter', { skin: 'mail/img_xin1.png', x: 52, anchorX: 0.5, centerY: 0 }),
  mhtml('txt_title', { x: 106, y: 18, width: 340, height: 30 }),
  label('txt_date', { ...small, x: 106 }),
  label('txt_remain', { ...small, x: 226 }),
  image('img_chest', { skin: 'mail/img_bx2.png', right: 20, centerY: 0 }),
  label('txt_state', { right: 16, centerY: 0, fontSize: 21 }),
) {}
