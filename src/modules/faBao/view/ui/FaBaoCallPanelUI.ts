import { box, button, checkBox, Dialog, image, label, layout, layoutOf } from '#engine';
import { movieBitmap, movieBone } from '#ui/animation/parts';
import { filled, look } from '#ui/controls/look';
import { purse } from '#ui/controls/plates';
import { mhtml } from '#ui/text/parts';

const light = { color: '#fbf9fa', fontSize: 22 } as const;
const count = { ...light, centerX: 6, centerY: 0 } as const;
const icon = { x: -8, centerY: 0, width: 44, height: 44 } as const;
const need = { bottom: 200, width: 140, height: 34 } as const;
const needGround = image('', { ...filled, skin: 'faBao/img_cld.png', sizeGrid: '0,16,0,16' });

export class FaBaoCardItemUI extends layout(
  { width: 140, height: 378, mouseEnabled: false },
  movieBitmap('effect', { x: 70, y: 170, alignCenter: true }),
  image('bg', { x: 5, width: 130, height: 336 }),
  box(
    'bodyBox',
    { x: 10, y: 8, width: 120, height: 320, clip: { x: 0, y: 0, width: 120, height: 320 } },
    movieBone('body', { x: 60, y: 160, scaleX: 0.56, scaleY: 0.56 }),
  ),
  image('', { skin: 'faBao/img_sp.png', x: 36, y: 344, width: 30, height: 30 }),
  label('txt_val', { ...light, x: 72, y: 346, fontSize: 25 }),
) {}

export class FaBaoCallPanelUI extends layoutOf(Dialog)(
  { width: 720, height: 1280 },
  image('', { skin: 'res/bg/img_faBaoCallBg.jpg', centerY: 0, width: 720, height: 1560 }),
  box(
    '',
    { centerX: 0, centerY: -40, width: 560, height: 560, mouseEnabled: false },
    image('', { skin: 'res/bg/img_faZhenBg.png', width: 560, height: 560, alpha: 0.55 }),
    movieBone('idleBone', { source: 'res/animation/faBao/fx_zhoahuanshenbing_2.skel', x: 280, y: 280 }),
    movieBone('summonBone', {
      source: 'res/animation/faBao/fx_zhoahuanshenbing_1.skel',
      x: 280,
      y: 280,
      visible: false,
    }),
  ),
  box(
    'boxTop',
    { width: 720, height: 230, mouseThrough: true },
    button('btn_close', {
      name: 'close',
      skin: 'faBao/img_close.png',
      stateNum: 1,
      x: 18,
      y: 14,
      width: 62,
      height: 62,
    }),
    purse('icon1', 'txt_money1', 'btn_add1', { right: 224, y: 28 }),
    purse('', 'txt_money2', 'btn_add2', { right: 20, y: 28, skin: 'common/img_iconStone.png' }),
    image('', { skin: 'faBao/img_wwjBg.png', centerX: 0, y: 132, width: 420, height: 84 }),
    image('', { skin: 'faBao/img_wwj.png', centerX: 0, y: 142 }),
  ),
  image('', { skin: 'faBao/img_shade.png', bottom: 0, width: 720, height: 440, mouseEnabled: false }),
  box(
    'adBox',
    { right: 16, bottom: 330, width: 170, height: 124 },
    button('btn_play', { skin: 'faBao/btn_play.png', stateNum: 1, centerX: 0, width: 92, height: 92 }),
    image('', { skin: 'faBao/img_freeBg.png', sizeGrid: '0,16,0,16', bottom: 0, width: 170, height: 30 }),
    label('txt_free', { ...light, fontSize: 20, centerX: 0, centerY: 47 }),
  ),
  mhtml('txt_desc', { ...light, left: 20, right: 20, bottom: 270, align: 'center' }),
  box('', { ...need, centerX: -150 }, needGround, image('needIcon1', icon), label('txt_need1', count)),
  box('', { ...need, centerX: 150 }, needGround, image('needIcon2', icon), label('txt_need2', count)),
  button('btn_js', { ...look.sideButton, label: '吸 引', centerX: -150, bottom: 126 }),
  button('btn_qljs', { ...look.mainButton, label: '强烈吸引', labelSize: 28, centerX: 150, bottom: 126 }),
  checkBox('btn_check', {
    skin: 'common/checkbox.png',
    stateNum: 2,
    label: '跳过动画',
    labelSize: 22,
    labelColors: '#fbf9fa',
    centerX: 0,
    bottom: 54,
  }),
  box(
    'glBox',
    { right: 24, bottom: 50, width: 100, height: 42 },
    button('btn_xiang', { skin: 'common/btn_xiang.png' }),
    label('', { ...light, text: '概率', underline: true, x: 48, centerY: 0 }),
  ),
  image('img_mask', { ...filled, skin: 'common/blackAlpha.png', sizeGrid: '1,1,1,1', visible: false }),
  box('cardBox', { centerX: 0, centerY: 20, height: 378, mouseEnabled: false }),
) {}
