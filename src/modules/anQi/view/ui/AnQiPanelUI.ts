import { box, button, image, label, layout, tabBar } from '#engine';
import { filled, look } from '#ui/controls/look';
import { fontImage, mhtml } from '#ui/text/parts';
import { veil } from './anQiParts';

const purse = { y: 12, width: 186, height: 36 } as const;
const purseGround = { ...look.moneyPlate, ...filled } as const;
const purseIcon = { x: -4, centerY: 0, width: 42, height: 42 } as const;
const amount = { x: 38, width: 112, align: 'center', centerY: 0, fontSize: 21, color: '#fbf9fa' } as const;
const add = { skin: 'common/btn_add.png', right: 0, centerY: 0, width: 36, height: 36 } as const;
const emblem = { stateNum: 1, y: 176, width: 84, height: 84 } as const;

export class AnQiPanelUI extends layout(
  { width: 614, height: 1010 },
  image('bg', { skin: 'res/bg/img_anQiBg2.png', width: 614, height: 936 }),
  box(
    'moneyBox2',
    { ...purse, x: 14 },
    image('', purseGround),
    image('icon2', purseIcon),
    label('txt_money2', amount),
    button('btn_add2', add),
  ),
  box(
    'moneyBox1',
    { ...purse, x: 214 },
    image('', purseGround),
    image('icon1', { ...purseIcon, skin: 'common/img_iconStone.png' }),
    label('txt_stone', amount),
    button('btn_add1', add),
  ),
  box(
    'powerBox',
    { ...purse, x: 410, width: 194 },
    image('', purseGround),
    image('', { skin: 'common/power2.png', x: 0, centerY: 0, scaleX: 0.8, scaleY: 0.8 }),
    fontImage('power', { skin: 'anQi/img_power.png', chars: '0123456789.万亿', x: 76, centerY: 0 }),
  ),
  button('btn_gl', { ...emblem, skin: 'anQi/btn_gl.png', left: 10 }),
  button('btn_tj', { ...emblem, skin: 'anQi/btn_tj.png', right: 10 }),
  image('', { ...look.darkPlate, x: 14, y: 280, width: 586, height: 42 }),
  mhtml('txt_tip', {
    x: 28,
    y: 290,
    width: 520,
    fontSize: 20,
    color: '#f7e6b5',
    align: 'center',
  }),
  button('btn_xiang', { skin: 'common/img_notice.png', stateNum: 1, x: 556, y: 283, width: 36, height: 36 }),
  box('', { x: 14, y: 328, width: 586, height: 398 }, image('', veil)),
  tabBar('tab', {
    skin: 'common/tab_plus1.png',
    stateNum: 2,
    labels: '主手,副手',
    labelFont: 'KaiTi',
    labelSize: 30,
    labelColors: '#fefeff',
    space: 8,
    centerX: 0,
    y: 942,
  }),
) {}
