import { box, data, image, label, layout, list } from '#engine';
import type { BlessMain_C } from '#proto';
import { look } from '#ui/controls/look';
import { priceButton } from '#ui/controls/parts';
import { ToadBlessingItemUI } from './ToadBlessingItemUI';

const head = (text: string, x: number, width: number) =>
  label('', { text, x, width, y: 16, align: 'center', font: 'KaiTi', fontSize: 28, color: '#8a5a1e' });

export class ToadBlessingUI extends layout(
  { width: 720, top: 0, bottom: 0 },
  data<BlessMain_C>(),
  image('', { skin: 'res/bg/bgToadBlessing.jpg', left: 0, right: 0, top: 0, bottom: 0 }),
  image('', { skin: 'toadBlessing/img_toad.png', right: 30, y: 90, width: 260, height: 260 }),
  image('', { skin: 'toadBlessing/title.png', x: 40, y: 110, width: 380, height: 96 }),
  image('', { skin: 'toadBlessing/lblfanli.png', x: 60, y: 212, width: 340, height: 50 }),
  priceButton('btnRecharge', { x: 160, y: 280 }),
  image('iconBuy', { skin: 'common/img_hasBuy.png', x: 170, y: 268, visible: false }),
  label('lblTime', { x: 60, width: 340, y: 352, align: 'center', ...look.outlined }),
  box(
    '',
    { x: 16, width: 688, top: 396, bottom: 116 },
    image('', { ...look.inset, skin: 'toadBlessing/img_panelBg.png' }),
    head('基础福利', 41, 160),
    head('超级福利', 237, 244),
    list('list', { cell: ToadBlessingItemUI, x: 17, width: 654, top: 58, bottom: 14, spaceY: 8, vScrollBarSkin: '' }),
  ),
) {}
