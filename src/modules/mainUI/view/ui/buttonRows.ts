import { box, hbox, image, label, panel } from '#engine';
import { filled } from '#ui/controls/look';
import { fontImage, mhtml } from '#ui/text/parts';
import { flyDigits, smallDigits } from './mainDigits';
import { darkPlate, emblem, light } from './mainLook';

const tile = { width: 78, height: 78 };
const arrow = { y: 332, width: 24, height: 52 };

/** The ways to grow, of which five are in sight. */
export const strip = [
  panel(
    'panelFun',
    { x: 12, y: 312, width: 408, height: 90, hScrollBarSkin: '' },
    hbox(
      'boxFun',
      { y: 8, space: 11 },
      emblem('btn_tianfu', 'btn_tianfu', tile),
      emblem('btn_cuiLian', 'btn_cuiLian', tile),
      emblem('btnShenbing', 'btn_shenbing', tile),
      emblem('btn_gongFa', 'btn_gongFa', tile),
      emblem('btnWuji', 'btn_wuji', tile),
      emblem('btn_baoJia', 'btn_baoJia', tile),
      emblem('btn_anQi', 'btn_anQi', tile),
      emblem('btnRune', 'btn_rune', tile),
      emblem('btn_junXian', 'btn_junXian', tile),
      emblem('btnJunZhuang', 'btn_junZhuang', tile),
      emblem('btnLingshou', 'btn_lingshou', { ...tile, disabled: true }),
      emblem('btnJuexue', 'btn_juexue', { ...tile, disabled: true }),
      emblem('btnWait', 'btn_wait', tile),
    ),
  ),
  image('btnLeftFun', { ...arrow, skin: 'mainUI/img_stripLeft.png', x: 0, visible: false }),
  image('btnRightFun', { ...arrow, skin: 'mainUI/img_stripRight.png', x: 406 }),
  fontImage('lblFlyQx', { ...flyDigits, x: 2 }),
  box(
    'imgTipBetterBj',
    { x: -2, y: 2, width: 82, height: 44, visible: false, mouseEnabled: false },
    image('', { skin: 'mainUI/img_hint.png', sizeGrid: '10,10,10,10', ...filled }),
    label('', {
      text: '宝甲委托已完成',
      fontSize: 16,
      x: 7,
      y: 4,
      width: 68,
      wordWrap: true,
      align: 'center',
      leading: 2,
    }),
  ),
] as const;

export const chatLine = box(
  'chatBox',
  { x: 12, y: 410, width: 408, height: 40 },
  image('', { ...darkPlate, ...filled }),
  image('', { skin: 'mainUI/img_chat.png', x: 6, y: 3, width: 34, height: 34 }),
  mhtml('txt_chat', {
    text: "<span color='#8fa5a3'>点击与道友聊天</span>",
    x: 42,
    y: 9,
    width: 354,
    height: 28,
    wordWrap: true,
    // What is too long for one line stays below the box.
    leading: 14,
    fontSize: 20,
    color: '#fbf9fa',
    mouseEnabled: false,
  }),
);

const beside = { y: 354, width: 72, height: 72 };

/** The dig button, with what it spends and what improves it. */
export const digging = [
  box(
    'boxFightBoss',
    { x: 506, y: 308, width: 134, height: 134 },
    image('', { skin: 'mainUI/img_dig.png', width: 134, height: 134 }),
  ),
  image('bgMaterial', { ...darkPlate, x: 509, y: 426, width: 128, height: 30 }),
  emblem('btn_auto', 'btn_auto', { ...beside, x: 434 }),
  emblem('btn_level', 'btn_level', { ...beside, x: 642 }),
  fontImage('fontCangBGLv', { ...smallDigits, x: 642, y: 404, width: 72, align: 'center', mouseEnabled: false }),
  box(
    'imgTipAutoFight',
    { x: 414, y: 320, width: 112, height: 32, visible: false },
    image('', { skin: 'mainUI/img_hint.png', sizeGrid: '10,10,10,10', ...filled }),
    label('', { text: '试试自动', fontSize: 20, centerX: 0, centerY: 0 }),
  ),
] as const;

const hub = (place: number) => ({ x: 15 + 120 * place, y: 457, width: 90, height: 90 });

export const hubs = [
  emblem('btn_xianFu', 'btn_xianFu', hub(0)),
  emblem('btn_xiulian', 'btn_xiulian', hub(1)),
  emblem('btnLegion', 'btn_legion', hub(2)),
  emblem('btnJianghu', 'btn_jianghu', hub(3)),
  emblem('btn_fight', 'btn_fight', hub(4)),
  emblem('btn_maoXian', 'btn_maoXian', hub(5)),
  image('dtPop', { skin: 'mainUI/img_dongTianPop.png', x: 4, y: 452, visible: false, mouseEnabled: false }),
] as const;

const errand = (place: number) => ({ x: 8 + 78 * place, y: -100, width: 72, height: 72 });
const offer = { y: -58, width: 92, height: 92 };

/** These stand over the scene, at its edges. The middle is the hero's, and the online reward's. */
export const overScene = [
  emblem('btn_dailyTask', 'btn_dailyTask', errand(0)),
  emblem('btn_mail', 'btn_mail', errand(1)),
  emblem('btn_ws', 'btn_ws', errand(2)),
  emblem('btnFeisheng', 'btn_feisheng', { ...offer, x: 508 }),
  emblem('btn_teHui', 'btn_teHui', { ...offer, x: 608 }),
  image('teHuiTimeBg', { ...darkPlate, x: 604, y: 31, width: 100, height: 24, mouseEnabled: false }),
  label('teHuiTime', {
    ...light,
    color: '#00ff00',
    x: 608,
    y: 33,
    width: 92,
    align: 'center',
    fontSize: 18,
    mouseEnabled: false,
  }),
] as const;
