import { box, button, checkBox, Dialog, data, image, label, layout, layoutOf, list } from '#engine';
import type { ArcaneDrawVO } from '#proto';
import { movieBitmap, movieBone } from '#ui/animation/parts';
import { filled, look } from '#ui/controls/look';
import { emblemButton, purse } from '#ui/controls/plates';
import { artPicture } from '#ui/items/parts';
import { SuccessPopup } from '#ui/messages/SuccessPopup';
import { darkPopup } from '#ui/messages/ui/darkPopup';
import type { Odds } from '#ui/rows/OddsRow';
import { fontImage, mhtml } from '#ui/text/parts';
import { percentDigits } from './miFaDigits';

const light = { color: '#fbf9fa', fontSize: 22 } as const;
const count = { ...light, centerX: 0, centerY: 0 } as const;
const icon = { x: -8, centerY: 0, width: 44, height: 44 } as const;
const add = { skin: 'common/img_add.png', stateNum: 1, right: 2, centerY: 0 } as const;
const plate = { skin: 'miFa/img_clDi.png', sizeGrid: '0,16,0,16' } as const;

const costBox = (bottom: number) =>
  box(
    'needBox',
    { centerX: 0, bottom, width: 190, height: 34 },
    image('', { ...filled, ...plate }),
    image('icon3', icon),
    label('txt_need', count),
    button('btn_add3', add),
  );

export class MiFaTuiYanUI extends layoutOf(Dialog)(
  { width: 720, height: 1280 },
  image('', { skin: 'res/bg/img_miFaBg.jpg', centerY: 0, width: 720, height: 1560 }),
  box(
    '',
    { centerX: 0, centerY: -60, width: 560, height: 620, mouseEnabled: false },
    image('', { skin: 'res/bg/img_miFaTuiYan.png', centerX: 0, y: 200, width: 260, height: 420 }),
    movieBone('idleBone', { source: 'res/animation/mifa/fx_gongfajiemian_1.skel', x: 280, y: 110 }),
    movieBone('drawBone', { source: 'res/animation/mifa/fx_gongfajiemian_2.skel', x: 280, y: 200, visible: false }),
  ),
  box(
    'boxTop',
    { width: 720, height: 230, mouseThrough: true },
    button('btn_close', {
      name: 'close',
      skin: 'miFa/btn_close.png',
      stateNum: 1,
      x: 18,
      y: 14,
      width: 62,
      height: 62,
    }),
    purse('icon1', 'txt_money1', 'btn_add1', { right: 224, y: 28 }),
    purse('icon2', 'txt_money2', 'btn_add2', { right: 20, y: 28 }),
    image('', { skin: 'miFa/img_dbq.png', centerX: 0, y: 112, width: 420, height: 84 }),
    image('', { skin: 'miFa/img_title5.png', centerX: 0, y: 122 }),
  ),
  image('', { skin: 'miFa/img_shade.png', bottom: 0, width: 720, height: 440, mouseEnabled: false }),
  box(
    'adBox',
    { right: 16, bottom: 300, width: 170, height: 124 },
    emblemButton('btn_play', 'miFa/btn_play.png', { centerX: 0, width: 92, height: 92 }),
    image('', { ...plate, bottom: 0, width: 170, height: 30 }, label('txt_free', { ...count, fontSize: 20 })),
  ),
  costBox(220),
  button('btn_tuiYan', { ...look.mainButton, label: '推 演', centerX: 0, bottom: 142 }),
  checkBox('btn_check', {
    ...look.checkBox,
    label: '连续10次',
    labelSize: 22,
    labelColors: '#fbf9fa',
    x: 70,
    bottom: 154,
  }),
  button('btn_xiang', { skin: 'common/btn_xiang.png', x: 510, bottom: 150 }),
  label('txt_link', { ...light, text: '推演概率', underline: true, x: 558, bottom: 160, mouseEnabled: true }),
  mhtml('txt_desc', { ...light, left: 20, right: 20, bottom: 72, align: 'center' }),
) {}

export class MiFaTuiYanItemUI extends layout(
  { width: 206, height: 205 },
  data<ArcaneDrawVO>(),
  movieBitmap('qualityEff', { x: -30, y: -20, mouseEnabled: false }),
  movieBitmap('bookEff', { x: -10, y: 20, mouseEnabled: false }),
  artPicture('art', { x: 39, y: 40, scaleX: 0.8, scaleY: 0.8 }),
  image(
    'img_numBg',
    { skin: 'itemRes/img_lvBg.png', x: 66, y: 168, width: 82, height: 26 },
    label('txt_lv', { ...count, centerX: 8 }),
  ),
  image('sp', { skin: 'miFa/img_sp.png', x: 58, y: 164, width: 34, height: 34 }),
  movieBitmap('_eff', { x: 103, y: 108, alignCenter: true, visible: false, mouseEnabled: false }),
) {}

export class MiFaGetPanelUI extends layoutOf(SuccessPopup)({ height: 543 }) {}

export class MiFaTuiYanEndPanelUI extends layoutOf(Dialog)(
  { width: 720, height: 1280 },
  image('bg', {
    name: 'close',
    skin: 'common/blackAlpha.png',
    sizeGrid: '1,1,1,1',
    centerY: 0,
    width: 720,
    height: 1560,
  }),
  costBox(212),
  button('btn_tuiYan', { ...look.mainButton, label: '推 演', centerX: 0, bottom: 134 }),
  label('', {
    ...light,
    text: '点击空白区域关闭',
    font: 'KaiTi',
    fontSize: 25,
    centerX: 0,
    bottom: 30,
    mouseEnabled: false,
  }),
) {}

export class MiFaGaiLvItemUI extends layout(
  { width: 420, height: 48 },
  data<Odds>(),
  image('bg', { width: 420, height: 48 }),
  label('txt_name', { x: 36, centerY: 0, font: 'KaiTi', fontSize: 26, color: '#fbf9fa' }),
  fontImage('txt_val', { ...percentDigits, right: 32, centerY: 0 }),
) {}

export class MiFaGaiLvPanelUI extends layoutOf(Dialog)(
  { width: 480, height: 310 },
  ...darkPopup('推演概率'),
  list('_list', { cell: MiFaGaiLvItemUI, x: 30, y: 76, width: 420, height: 212, spaceY: 5, vScrollBarSkin: '' }),
) {}
