/*
 * Declares the page of the game's own controls in several states each: buttons, tabs, rich text,
 * picture digits, masks, scrolling panels, reels and steppers. Small helpers and shared option
 * objects above the class hold what neighbouring parts have in common, and each part spreads them
 * and adds its own differences. The layout holds no behaviour; `KitGallery` reaches the parts by
 * name, fills the two scrolling panels, which are empty here, and attaches the clicks.
 */
import { box, button, image, label, layout, part, preload } from '#engine';
import { ArrowScrollPanel } from '#ui/controls/ArrowScrollPanel';
import { HNumericStepper } from '#ui/controls/HNumericStepper';
import { look } from '#ui/controls/look';
import { NumberInput } from '#ui/controls/NumberInput';
import { buttonPlus, tabPlus } from '#ui/controls/parts';
import { SlotMachine } from '#ui/controls/SlotMachine';
import { fontImage, mhtml } from '#ui/text/parts';
import { captionsAt } from './sheet';

const LEFT = 66;
/**
 * The left column is 300 wide and ends at 366, which leaves 26 before this one. Parts here are 278
 * wide and end at 670.
 */
const SECOND = 392;

const caption = captionsAt(LEFT);

/**
 * The buttons stand in one line, 123 apart: place 0 is at x 66 and place 4 at 558. They hang from
 * the bottom edge, so they keep their distance from it if the page height changes.
 */
const action = (name: string, text: string, place: number) =>
  button(name, {
    skin: 'common/btn_w110_1.png',
    label: text,
    labelSize: 20,
    labelColors: '#fffbe8',
    x: LEFT + place * 123,
    bottom: 48,
  });

/**
 * The samples must keep to these characters, as "1.25万", "37/90级" and "8400亿" do.
 */
const number = { skin: 'itemRes/font_count.png', chars: '0123456789./万亿级阶', gap: -13, numGap: -18 };
const white = { x: LEFT, width: 300, height: 36, sizeGrid: '12,12,12,12' };
/**
 * Kept apart from `white` because the option has two names: the text controls take it as `bgSkin`,
 * the plain picture as `skin`.
 */
const whiteSkin = 'common/img_whiteBg4.png';
/**
 * `as const` keeps "middle" as a literal type; without it the field would widen to `string`. The
 * samples spread this first and then add their y, text and alignment.
 */
const sample = { ...white, bgSkin: whiteSkin, padding: '0,10,0,10', valign: 'middle' } as const;
/**
 * Common to both steppers, which differ in width and buttons. The one with the min and max buttons
 * is 380 wide and ends at 670, level with the right column. The plain one is 240 wide and ends at
 * 530, which leaves room for the number input at 550.
 */
const stepper = {
  x: 290,
  height: 46,
  reduceSkin: 'common/btn_rec.png',
  addSkin: 'common/btn_add.png',
  textInputSkin: 'common/img_numBg.png',
  InputSizeGrid: '8,10,8,10',
};
const steps = part(HNumericStepper);

/**
 * The dark plate behind a number. It has to be declared before its number so that it is drawn
 * underneath, and it starts 6 higher: `ground(304)` belongs to the number at y 310. The fields
 * after the spread win over those of the shared look.
 */
const ground = (y: number) => ({
  ...look.darkPlate,
  x: SECOND,
  y,
  width: 278,
  height: 40,
});
/**
 * The y counts from the box that holds the bars, at 506, so `bar(24)` appears at 530 on the page.
 * The size of 180 by 16 is repeated in the mask frame of `KitGallery`, and the two must stay
 * equal.
 */
const bar = (y: number) => ({ skin: 'common/img_jd.png', y, width: 180, height: 16 });

/** The controls that the game adds to the engine's, on one page and in all their states. */
export class KitGalleryUI extends layout(
  { width: 720, height: 1280 },
  preload('mainUI/img_redPoint.png'),
  image('bg', { skin: 'common/img_panelDi.png', sizeGrid: '322,82,35,91', left: 0, right: 0, top: 0, bottom: 0 }),
  label('', { text: '窗口控件', font: 'KaiTi', fontSize: 36, color: '#f7e6b5', centerX: 8, y: 32 }),

  caption('按钮', 102),
  buttonPlus('btn_picture', {
    x: LEFT,
    y: 136,
    skin: 'common/btn_1.png',
    labelSkin: 'common/img_change.png',
    labelStateNum: 1,
  }),
  buttonPlus('btn_seconds', { x: 250, y: 136, skin: 'common/btn_2.png', label: '计时', labelColors: '#fffbe8' }),
  buttonPlus('btn_pie', { x: 468, y: 130, skin: 'mainUI/btn_fun_switch.png', stateNum: 1 }),
  buttonPlus('btn_upright', {
    x: 614,
    y: 112,
    width: 56,
    height: 136,
    skin: 'common/btn_2.png',
    sizeGrid: '14,20,14,20',
    label: '悟道',
    labelLayout: 'vertical',
    labelColors: '#fffbe8',
  }),
  tabPlus('tab_pictures', {
    x: LEFT,
    y: 206,
    skin: 'common/tab_plus6.png',
    stateNum: 2,
    labelSkin: 'common/lab1.png,common/lab2.png',
    labelStateNum: 2,
    space: 6,
    selectedIndex: 1,
  }),
  tabPlus('tab_words', {
    x: 320,
    y: 206,
    skin: 'common/tab_plus6.png',
    stateNum: 2,
    labels: '属性,技能',
    labelColors: '#cfe0da,#fff4cf',
    space: 6,
    selectedIndex: 0,
  }),

  caption('文字', 270),
  mhtml('txt_left', { ...sample, y: 304, text: "<span color='#c0392b'>左</span>对齐" }),
  mhtml('txt_center', { ...sample, y: 348, text: '居中', align: 'center' }),
  mhtml('txt_right', {
    ...sample,
    y: 392,
    text: "<img src='common/img_iconGold.png' width='30' height='30'/>与文字",
    align: 'right',
  }),
  mhtml('txt_runs', {
    ...sample,
    y: 436,
    text: "太长的文字<u><a href='event:go' color='#1f7a5c'>自己滚动</a></u>，从右边再进来，周而复始。",
    overflow: 'autoScroll',
  }),
  image('', { ...white, skin: whiteSkin, y: 480, height: 104 }),
  mhtml('txt_drag', {
    x: LEFT + 10,
    y: 484,
    width: 280,
    height: 96,
    text: '道可道，非常道。名可名，非常名。无名天地之始，有名万物之母。故常无欲，以观其妙；常有欲，以观其徼。',
    wordWrap: true,
    overflow: 'scroll',
  }),

  caption('数字', 270, SECOND),
  image('', ground(304)),
  fontImage('num_left', { ...number, x: SECOND, y: 310, width: 278, text: '1.25万' }),
  image('', ground(352)),
  fontImage('num_center', { ...number, x: SECOND, y: 358, width: 278, text: '37/90级', align: 'center' }),
  image('', ground(400)),
  fontImage('num_right', { ...number, x: SECOND, y: 406, width: 278, text: '8400亿', align: 'right' }),

  caption('遮罩', 458, SECOND),
  box('', { x: SECOND, y: 506 }, image('bar_left', bar(0)), image('bar_right', bar(24)), image('bar_middle', bar(48))),
  image('bar_bottom', { skin: 'res/icon/big/3.png', x: 590, y: 486, width: 80, height: 80 }),

  caption('滚动与红点', 596),
  part(ArrowScrollPanel)('scroller', { x: 104, y: 632, width: 528, height: 82, hScrollBarSkin: '' }),
  part(ArrowScrollPanel)('column', { x: LEFT, y: 784, width: 180, height: 330, vScrollBarSkin: '' }),

  caption('转轮', 744, 290),
  part(SlotMachine)('slots', { x: 290, y: 742 }),

  caption('数量', 920, 290),
  steps('steps_all', { ...stepper, y: 958, width: 380, minSkin: 'common/btn_min.png', maxSkin: 'common/btn_max.png' }),
  steps('steps_plain', { ...stepper, y: 1020, width: 240, num: 8 }),
  part(NumberInput)('num_input', {
    x: 550,
    y: 1024,
    width: 120,
    height: 38,
    skin: 'common/img_numBg.png',
    sizeGrid: '8,10,8,10',
    align: 'center',
    text: '960',
  }),

  action('btn_ask', '询问', 0),
  action('btn_check', '勾选', 1),
  action('btn_help', '说明', 2),
  action('btn_notice', '飘字', 3),
  action('btn_loading', '载入', 4),
) {}
