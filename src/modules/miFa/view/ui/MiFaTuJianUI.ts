import { box, button, Dialog, data, image, label, layout, layoutOf, list, part } from '#engine';
import type { ArcaneVO, HandbookVO } from '#proto';
import { look } from '#ui/controls/look';
import { artPicture } from '#ui/items/parts';
import { darkPopup } from '#ui/messages/ui/darkPopup';
import { attributeList } from '#ui/rows/parts';
import { TextRows } from '#ui/rows/TextRows';
import { bandHeading, ornateHeading } from '#ui/text/headings';
import { mhtml } from '#ui/text/parts';

const small = { scaleX: 0.65, scaleY: 0.65 } as const;
const action = { ...look.mainButton, skin: 'common/btn_157.png', right: 16, bottom: 16 } as const;
const wrapped = { fontSize: 22, leading: 6, wordWrap: true } as const;

export class MiFaTuJianSubItemUI extends layout(
  { width: 104, height: 111 },
  data<ArcaneVO>(),
  artPicture('art', small),
) {}

export class MiFaTuJianItemUI extends layout(
  { width: 582, height: 232 },
  data<HandbookVO>(),
  image('', { ...look.row, skin: 'common/img_itemBg.png', sizeGrid: '30,30,30,30' }),
  mhtml('txt_name', { x: 22, y: 16, width: 260, font: 'KaiTi', fontSize: 25 }),
  attributeList('txt_attr', { x: 402, y: 64, width: 160, height: 76, columns: 1, align: 'center', isCentred: true }),
  button('btn_xiang', { skin: 'common/btn_xiang.png', right: 14, y: 10 }),
  image('', { skin: 'common/img_line.png', left: 16, right: 16, y: 54 }),
  list('_list', { cell: MiFaTuJianSubItemUI, x: 16, y: 68, width: 380, height: 111, repeatY: 1, spaceX: 5 }),
  mhtml('txt_desc', { x: 22, y: 190, width: 380, fontSize: 22 }),
  button('btn_jh', { ...action, label: '激 活' }),
  button('btn_levelUp', { ...action, label: '升 级' }),
) {}

export class MiFaTuJianUI extends layout(
  { width: 614, height: 900 },
  image('', look.inset),
  list('_list', { cell: MiFaTuJianItemUI, x: 16, y: 14, width: 582, height: 872, spaceY: 8, vScrollBarSkin: '' }),
) {}

export class MiFaTuJianDetailItemUI extends layout(
  { width: 432 },
  data<string>(),
  mhtml('txt_desc', { width: 432, leading: 10, wordWrap: true }),
) {}

export class MiFaTuJianDetailPanelUI extends layoutOf(Dialog)(
  { width: 520, height: 570 },
  ...darkPopup(),
  ornateHeading('组合加成', 68),
  box('', { x: 20, y: 112, width: 480, height: 436 }, image('', look.inset)),
  part(TextRows<MiFaTuJianDetailItemUI>)('_list', { x: 44, y: 132, width: 432, height: 400, space: 23 }),
) {}

const twoColumns = { x: 60, width: 420, height: 62, columns: 2, spaceX: 20, fontSize: 23, separator: '+' } as const;

export class MiFaTuJianTipUI extends layoutOf(Dialog)(
  { width: 560, height: 650 },
  ...darkPopup('详情'),
  artPicture('art', { ...small, x: 24, y: 76 }),
  mhtml('txt_name', { x: 144, y: 74, width: 392, color: '#fbf9fa' }),
  mhtml('txt_desc', { ...wrapped, x: 144, y: 112, width: 392, height: 88, color: '#fbf9fa' }),
  box(
    '',
    { x: 20, y: 226, width: 520, height: 112 },
    image('', look.inset),
    bandHeading('当前上阵效果', -18),
    attributeList('_list1', { ...twoColumns, y: 34 }),
  ),
  box(
    '',
    { x: 20, y: 372, width: 520, height: 256 },
    image('', look.inset),
    bandHeading('满级预览', -18),
    mhtml('txt_desc2', { ...wrapped, x: 28, y: 34, width: 464, height: 88 }),
    label('', { text: '满级上阵效果', font: 'KaiTi', fontSize: 25, color: '#ca6e24', centerX: 0, y: 134 }),
    attributeList('_list2', { ...twoColumns, y: 176 }),
  ),
) {}
