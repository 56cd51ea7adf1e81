import { box, button, image, label, layout, part, preload } from '#engine';
import { ArrowScrollPanel } from '#ui/controls/ArrowScrollPanel';
import { buttonPlus, tabPlus } from '#ui/controls/parts';
import { SlotMachine } from '#ui/controls/SlotMachine';
import { fontImage, mhtml } from '#ui/text/parts';

const caption = (text: string, y: number, x = 50) =>
  label('', { text, x, y, font: 'KaiTi', fontSize: 24, color: '#8a5a1e' });

const action = (name: string, text: string, x: number) =>
  button(name, { skin: 'common/btn_w110_1.png', label: text, labelSize: 20, labelColors: '#fffbe8', x, bottom: 64 });

const number = { skin: 'itemRes/font_count.png', chars: '0123456789./万亿级阶', gap: -13, numGap: -18 };
const sample = { width: 296, height: 36, bgSkin: 'common/img_whiteBg4.png', sizeGrid: '12,12,12,12' };

/** The controls that the game adds to the engine's, on one page and in all their states. */
export class KitGalleryUI extends layout(
  { width: 720, height: 1280 },
  preload('mainUI/img_redPoint.png'),
  image('bg', { skin: 'common/img_panelDi.png', sizeGrid: '322,82,35,91', left: 0, right: 0, top: 0, bottom: 0 }),
  label('', { text: '窗口控件', font: 'KaiTi', fontSize: 36, color: '#f7e6b5', centerX: 0, y: 32 }),

  caption('按钮', 112),
  buttonPlus('btn_picture', {
    x: 50,
    y: 146,
    skin: 'common/btn_1.png',
    labelSkin: 'common/img_change.png',
    labelStateNum: 1,
  }),
  buttonPlus('btn_seconds', { x: 232, y: 146, skin: 'common/btn_2.png', label: '计时' }),
  buttonPlus('btn_pie', { x: 460, y: 138, skin: 'mainUI/btn_fun_switch.png', stateNum: 1 }),
  buttonPlus('btn_upright', {
    x: 608,
    y: 120,
    width: 56,
    height: 140,
    skin: 'common/btn_2.png',
    sizeGrid: '14,20,14,20',
    label: '悟道',
    labelLayout: 'vertical',
    labelColors: '#fffbe8',
  }),
  tabPlus('tab_pictures', {
    x: 50,
    y: 216,
    skin: 'common/tab_plus6.png',
    stateNum: 2,
    labelSkin: 'common/lab1.png,common/lab2.png',
    labelStateNum: 2,
    space: 6,
    selectedIndex: 1,
  }),
  tabPlus('tab_words', {
    x: 300,
    y: 216,
    skin: 'common/tab_plus6.png',
    stateNum: 2,
    labels: '属性,技能',
    labelColors: '#cfe0da,#fff4cf',
    space: 6,
    selectedIndex: 0,
  }),

  caption('文字', 280),
  mhtml('txt_left', { ...sample, x: 50, y: 314, text: "<span color='#c0392b'>左</span>对齐", valign: 'middle' }),
  mhtml('txt_center', { ...sample, x: 50, y: 358, text: '居中', align: 'center', valign: 'middle' }),
  mhtml('txt_right', {
    ...sample,
    x: 50,
    y: 402,
    text: "<img src='common/img_iconGold.png' width='30' height='30'/>与文字",
    align: 'right',
    valign: 'middle',
  }),
  mhtml('txt_runs', {
    ...sample,
    x: 50,
    y: 446,
    text: "太长的文字<u><a href='event:go' color='#1f7a5c'>自己滚动</a></u>，从右边再进来，周而复始。",
    valign: 'middle',
    overflow: 'autoScroll',
  }),
  mhtml('txt_drag', {
    ...sample,
    x: 50,
    y: 490,
    height: 100,
    text: '道可道，非常道。名可名，非常名。无名天地之始，有名万物之母。故常无欲，以观其妙；常有欲，以观其徼。',
    wordWrap: true,
    overflow: 'scroll',
  }),

  caption('数字', 280, 380),
  image('', { ...ground(380, 314), height: 40 }),
  fontImage('num_left', { ...number, x: 380, y: 320, width: 284, text: '1.25万' }),
  image('', { ...ground(380, 362), height: 40 }),
  fontImage('num_center', { ...number, x: 380, y: 368, width: 284, text: '37/90级', align: 'center' }),
  image('', { ...ground(380, 410), height: 40 }),
  fontImage('num_right', { ...number, x: 380, y: 416, width: 284, text: '8.4亿', align: 'right' }),

  caption('遮罩', 460, 380),
  box('', { x: 380, y: 500 }, image('bar_left', bar(0)), image('bar_right', bar(24)), image('bar_middle', bar(48))),
  image('bar_bottom', { skin: 'res/icon/big/3.png', x: 580, y: 490, width: 80, height: 80 }),

  caption('滚动与红点', 606),
  part(ArrowScrollPanel)('scroller', { x: 90, y: 650, width: 540, height: 90, hScrollBarSkin: '' }),
  part(ArrowScrollPanel)('column', { x: 50, y: 800, width: 180, height: 260, vScrollBarSkin: '' }),

  caption('转轮', 766, 300),
  part(SlotMachine)('slots', { x: 300, y: 780 }),

  action('btn_ask', '询问', 50),
  action('btn_check', '勾选', 174),
  action('btn_help', '说明', 298),
  action('btn_notice', '飘字', 422),
  action('btn_loading', '载入', 546),
) {}

function ground(x: number, y: number) {
  return { skin: 'common/img_blackBg.png', sizeGrid: '8,10,8,10', x, y, width: 284 };
}

function bar(y: number) {
  return { skin: 'common/img_jd.png', y, width: 180, height: 16 };
}
