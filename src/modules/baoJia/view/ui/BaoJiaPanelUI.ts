/*
 * Lays out the main panel: the carousel of armours with its name and arrows on top, and two layers
 * of full size over it. `unLockBox` offers to unlock an armour, and `showBox` holds the level, the
 * experience, the forge, the six slots, the attributes and the suits. Both layers start hidden, so
 * whoever fills the panel has to show the one that fits.
 */
import { box, button, hbox, image, label, layout, panel, part, vbox } from '#engine';
import { look } from '#ui/controls/look';
import { costLine, itemGrid } from '#ui/items/parts';
import { attributeList } from '#ui/rows/parts';
import { fontImage } from '#ui/text/parts';
import { ArmourCarousel } from '../ArmourCarousel';
import { ExperienceBar } from '../ExperienceBar';
import { Hammer } from '../Hammer';

/**
 * A layer over the whole panel. It lets the mouse through where it is empty, or it would keep
 * clicks from the carousel and the arrows beneath. The boxes inside `showBox` set `visible` back
 * to true after the spread, so they appear together with it.
 */
const whole = { left: 0, right: 0, top: 0, bottom: 0, mouseThrough: true, visible: false } as const;
/**
 * The margins of 12 keep the corners unstretched, so one picture serves both the large sheet of
 * 594 by 362 and the strip of 170 by 34.
 */
const paper = { skin: 'common/img_whiteBg4.png', sizeGrid: '12,12,12,12' } as const;
/**
 * The two buttons stand at equal distances from the edges: one at 60, the other ending at 462 + 92
 * = 554, which is 60 short of 614.
 */
const emblem = { stateNum: 1, y: 486, width: 92, height: 92 } as const;
/**
 * A text in this font has to keep to these characters, which include those of the fixed word
 * beside the level.
 */
const levelFont = { skin: 'baoJia/font_level.png', chars: '0123456789Lv·阶宝甲' } as const;
/**
 * Mirrored areas beside the armour: the left one starts at 16, the right one ends at 459 + 139 =
 * 598, 16 short of the edge.
 */
const turnArea = { y: 130, width: 139, height: 151 } as const;
/**
 * Slots count from 1. Slot 1 is at 25 and slot 6 at 24 + 480 + 1 = 505.
 */
const slotX = (slot: number) => 24 + 96 * (slot - 1) + 1;
/**
 * The name is the slot number as text, so a cell can tell which slot it stands for.
 */
const cell = (slot: number) => ({ name: `${slot}`, x: slotX(slot), y: 652 });
/**
 * Shares its x with the cell above. A width of 84 in steps of 96 leaves 12 between neighbouring
 * names.
 */
const suitName = (slot: number) => ({ x: slotX(slot), y: 740, width: 84, align: 'center', fontSize: 20 }) as const;

/**
 * Later children lie over earlier ones, so the order here matters. `centerItem` comes last in
 * `showBox` to lie over the rest, and takes no mouse, so it does not block what is under it.
 */
export class BaoJiaPanelUI extends layout(
  { width: 614, height: 1010 },
  image('bg', { skin: 'res/bg/img_baoJiaBg.png', width: 614, height: 1010 }),
  part(ArmourCarousel)('box', { x: 5, y: 44 }),
  image(
    '',
    { skin: 'common/img_hdzbTitleBg2.png', sizeGrid: '0,40,0,40', centerX: 0, y: 10, width: 260, height: 46 },
    label('txt_name', { centerX: 0, centerY: 0, font: 'KaiTi', fontSize: 28, color: '#f7e6b5' }),
  ),
  box('txt_left', { ...turnArea, x: 16 }),
  box('txt_right', { ...turnArea, x: 459 }),
  button('btn_left', { skin: 'common/btn_page.png', x: 62, y: 290, scaleX: -1 }),
  button('btn_right', { skin: 'common/btn_page.png', x: 552, y: 290 }),

  box(
    'unLockBox',
    whole,
    image('', { skin: 'common/img_itemBg.png', sizeGrid: '30,30,30,30', centerX: 0, y: 470, width: 480, height: 380 }),
    label('', { text: '当前宝甲未解锁', centerX: 0, y: 512, font: 'KaiTi', fontSize: 34, color: '#9a5b1e' }),
    label('', { text: '解锁后可自由切换不同宝甲\n不同宝甲可以淬炼不同效果', centerX: 0, y: 588, leading: 14 }),
    costLine('needBox', { centerX: 0, y: 704, width: 300 }),
    button('btn_js', { ...look.mainButton, label: '解 锁', centerX: 0, y: 748 }),
  ),

  box(
    'showBox',
    whole,
    hbox(
      'lvBox',
      { centerX: 0, y: 334, height: 40, align: 'middle' },
      fontImage('', { ...levelFont, text: '宝甲' }),
      fontImage('txt_jie', levelFont),
      image('imgMax', { skin: 'common/img_maxlv.png' }),
    ),
    part(ExperienceBar)('progresBar', { x: 67, y: 382 }),
    button('btn_xiang', { skin: 'common/btn_xiang.png', x: 558, y: 373 }),
    image('', { ...paper, x: 10, y: 638, width: 594, height: 362, alpha: 0.94 }),
    box(
      'chuanBox',
      { ...whole, visible: true },
      label('txt_tip', { text: '未锻造装备', centerX: 0, y: 890, font: 'KaiTi', fontSize: 28, color: '#74848e' }),
      button('btn_chuan', { ...look.mainButton, label: '穿 戴', centerX: 0, y: 500 }),
    ),
    box(
      'upBox',
      { ...whole, visible: true },
      part(Hammer)('btn_cui', { x: 207, y: 412 }),
      image('', { ...paper, centerX: 0, y: 596, width: 170, height: 34 }),
      costLine('txt_num', { centerX: 0, y: 598, width: 170 }),
      button('btn_auto', { ...emblem, skin: 'baoJia/btn_auto.png', x: 60 }),
      button('btn_up', { ...emblem, skin: 'baoJia/btn_up.png', x: 462 }),
    ),
    box(
      'gridBox',
      { ...whole, visible: true },
      itemGrid('grid1', cell(1)),
      itemGrid('grid2', cell(2)),
      itemGrid('grid3', cell(3)),
      itemGrid('grid4', cell(4)),
      itemGrid('grid5', cell(5)),
      itemGrid('grid6', cell(6)),
      label('txt_name1', suitName(1)),
      label('txt_name2', suitName(2)),
      label('txt_name3', suitName(3)),
      label('txt_name4', suitName(4)),
      label('txt_name5', suitName(5)),
      label('txt_name6', suitName(6)),
    ),
    image('', { skin: 'common/img_gridTitleBg.png', sizeGrid: '0,40,0,40', x: 20, y: 772, width: 574, height: 42 }),
    attributeList('baseBox', {
      x: 50,
      y: 776,
      width: 514,
      height: 34,
      columns: 3,
      fontSize: 23,
      align: 'center',
      isCentred: true,
    }),
    label('zong', { x: 32, y: 828, fontSize: 20, color: '#9a5b1e' }),
    attributeList('zongAttr', { x: 150, y: 826, width: 430, height: 28, columns: 3, fontSize: 20 }),
    panel(
      '',
      { x: 32, y: 862, width: 550, height: 130, vScrollBarSkin: '', mouseThrough: true },
      vbox('suitBox', { space: 10 }),
    ),
    label('txt_noSuit', { text: '锻造并穿戴部件，可激活套装效果', centerX: 0, y: 912, color: '#74848e' }),
    itemGrid('centerItem', { mouseEnabled: false }),
  ),
) {}
