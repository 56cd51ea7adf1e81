import { image, label, layout, list } from '#engine';
import { look } from '#ui/controls/look';
import { contestLook } from './contestLook';
import { FightLogItemUI } from './FightLogItemUI';

export class FightLogUI extends layout(
  { width: 614, height: 900 },
  image('', { ...look.inset, left: 8, right: 8, top: 8, bottom: 52 }),
  image(
    '',
    { ...contestLook.heads, x: 8, y: 8, width: 598 },
    label('', { text: '挑战方', centerX: -170, centerY: 0 }),
    label('', { text: '防守方', centerX: 170, centerY: 0 }),
  ),
  list('list', { cell: FightLogItemUI, x: 16, y: 54, width: 582, height: 786, spaceY: 6, vScrollBarSkin: '' }),
  image('imgEmpty', contestLook.nothing),
  label('lblBottom', { centerX: 0, bottom: 14, fontSize: 21 }),
) {}
