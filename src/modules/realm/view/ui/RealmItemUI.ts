import { image, label, layout } from '#engine';
import { itemGrid } from '#ui/items/parts';
import { barDigits } from '#ui/text/barDigits';
import { fontImage } from '#ui/text/parts';

const bar = { x: 16, y: 60, width: 156, height: 24, sizeGrid: '0,12,0,12' };

export class RealmItemUI extends layout(
  { width: 188, height: 252 },
  image('bg', { skin: 'common/img_itemBg.png', sizeGrid: '30,30,30,30', left: 0, right: 0, top: 0, bottom: 0 }),
  label('txt_level', { x: 10, y: 22, width: 168, fontSize: 21, align: 'center' }),
  image('', { skin: 'common/progBig.png', ...bar }),
  image('jd', { skin: 'common/progBig$progress.png', ...bar }),
  fontImage('txt_jd', { ...barDigits, centerX: 0, y: 61 }),
  itemGrid('grid', { x: 45, y: 96 }),
  image('img_state', { skin: 'realm/img_state2.png', centerX: 0, y: 204 }),
) {}
