/*
 * Lays out the talent window from top to bottom: a banner, the scrolling path, two counters with
 * add buttons, and the sum of the bonuses. The `max` image takes the same height as the counters
 * and starts hidden, as does `subBox`, a dark sheet over the path.
 */
import { box, button, image, label, layout, list } from '#engine';
import { look } from '#ui/controls/look';
import { attributeList } from '#ui/rows/parts';
import { TianFuJdItemUI } from './TianFuJdItemUI';

/**
 * The background, the list and `subBox` share this area. The sheet inside `subBox` sets `y` back
 * to 0, since its parent is already moved down by 90.
 */
const PATH = { y: 90, width: 614, height: 714 };
/**
 * At x 60 and 334 the two counters leave 60 free on either side: 334 + 220 = 554 of 614.
 */
const counter = { y: 812, width: 220, height: 44 };
const ground = { skin: 'common/img_numBg2.png', sizeGrid: '0,16,0,16', x: 16, centerY: 0, width: 184, height: 32 };
const icon = { width: 44, height: 44 };
/**
 * The text fills the gap between the icon, which ends at 44, and the add button, which begins at
 * 220 - 44 = 176.
 */
const amount = { x: 44, width: 132, centerY: 0, align: 'center' } as const;
const add = { skin: 'common/btn_add.png', right: 0, width: 44, height: 44 };

export class TianFuUI extends layout(
  { width: 614, height: 965 },
  image(
    'tipBg',
    { skin: 'tianFu/img_banner.png', width: 614, height: 86 },
    image('imgTianfuka', { skin: 'tianFu/img_card.png', x: 70, y: 5, width: 76, height: 76 }),
    button('btn_go', {
      ...look.mainButton,
      label: '前 往',
      labelSize: 27,
      right: 14,
      centerY: 0,
      width: 140,
      height: 52,
    }),
    image('yjh', { skin: 'tianFu/img_yjh.png', right: 30, centerY: 0 }),
  ),
  image('', { skin: 'res/bg/img_tianFuBg.jpg', ...PATH }),
  list('_list', { cell: TianFuJdItemUI, ...PATH, vScrollBarSkin: '' }),
  box(
    'needBox',
    { ...counter, x: 60 },
    image('', ground),
    image('icon', icon),
    label('txt_num', amount),
    button('btn_add1', add),
  ),
  box(
    'needBox2',
    { ...counter, x: 334 },
    image('', ground),
    image('icon2', icon),
    label('txt_num2', amount),
    button('btn_add2', add),
  ),
  image('max', { skin: 'tianFu/img_max.png', centerX: 0, y: 812, visible: false }),
  box(
    '',
    { y: 864, width: 614, height: 96 },
    image('', look.inset),
    label('', { text: '天赋总加成', centerX: 0, y: 12, font: 'KaiTi', fontSize: 27 }),
    button('tanHao', { skin: 'tianFu/btn_detail.png', x: 382, y: 7, width: 38, height: 38 }),
    attributeList('_attrList', {
      x: 24,
      y: 54,
      width: 566,
      height: 32,
      columns: 4,
      spaceX: 6,
      separator: '',
      isCentred: true,
    }),
  ),
  box(
    'subBox',
    { ...PATH, visible: false },
    image('', { skin: 'common/blackAlpha.png', sizeGrid: '2,2,2,2', ...PATH, y: 0 }),
  ),
) {}
