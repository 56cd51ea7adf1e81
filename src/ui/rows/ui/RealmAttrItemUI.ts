import { image, layout } from '#engine';
import { mhtml } from '#ui/text/parts';

const text = { y: 2, height: 25, fontSize: 25, align: 'left', valign: 'middle' } as const;

export class RealmAttrItemUI extends layout(
  { width: 470, height: 30 },
  image('jt', { skin: 'common/img_jt1.png', centerX: 0, centerY: 0 }),
  mhtml('txt_attr1', { ...text, width: 211 }),
  mhtml('txt_attr2', { ...text, width: 180, x: 290, color: '#2c925b' }),
  mhtml('txt_attr3', { ...text, width: 252, x: 170 }),
) {}
