/*
 * Lays out the use of an item: its grid, name and description on top, a list of chances in two
 * columns, and below them the amount, the cost and the button that uses it. The amount has a
 * slider between a button for less and one for more.
 */
import { box, button, data, htmlText, image, label, layout, list, slider } from '#engine';
import { ClientConst } from '#tables/ClientConst';
import { look } from '#ui/controls/look';
import { costLine, itemGrid } from '#ui/items/parts';
import { bandHeading } from '#ui/text/headings';
import type { Armours } from '../../BaoJiaConfig';
import { BaoJiaRateItemUI } from './BaoJiaRateItemUI';

/**
 * The coloured grounds have to match the list over them: five rows of 48 with four gaps of 6 make
 * 264, and the second column starts at 20 + 283 + 8 = 311.
 */
const column = { y: 232, width: 283, height: 264 } as const;

export class BaoJiaLevelUpUI extends layout(
  { width: 614, height: 750 },
  data<Armours | undefined>(),
  box(
    '',
    { x: 20, y: 18, width: 574, height: 142 },
    image('', look.inset),
    itemGrid('item', { x: 20, y: 22 }),
    label('txtName', { x: 136, y: 22, width: 260, fontSize: 26 }),
    label('txt_ts', { right: 24, y: 24, color: ClientConst.GREEN }),
    htmlText('txtPropDes', { x: 136, y: 64, width: 416, height: 68, wordWrap: true, fontSize: 21, leading: 4 }),
  ),
  bandHeading('激发概率', 176),
  image('', { ...column, skin: 'baoJia/img_colors1.png', x: 20 }),
  image('', { ...column, skin: 'baoJia/img_colors2.png', x: 311 }),
  list('listColor', { cell: BaoJiaRateItemUI, x: 20, y: 232, repeatX: 2, repeatY: 5, spaceX: 8, spaceY: 6 }),
  label('lblUseNum', { centerX: 0, y: 520 }),
  button('btnDel', { skin: 'common/btn_rec.png', x: 84, y: 558 }),
  slider('hs', { skin: 'common/buyCountSet.png', sizeGrid: '0,15,0,15', x: 140, y: 565, width: 334 }),
  button('btnAdd', { skin: 'common/btn_add.png', x: 486, y: 558 }),
  costLine('cost', { centerX: 0, y: 630, width: 300 }),
  button('btnUse', { ...look.mainButton, label: '使 用', centerX: 0, y: 668 }),
) {}
