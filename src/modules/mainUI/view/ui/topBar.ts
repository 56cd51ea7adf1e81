import { box, button, image, label } from '#engine';
import { movieBitmap } from '#ui/animation/parts';
import { filled } from '#ui/controls/look';
import { fontImage } from '#ui/text/parts';
import { flyDigits, powerDigits } from './mainDigits';
import { darkPlate, light } from './mainLook';

const face = { x: 6, y: 6, width: 84, height: 84 };
const purse = { x: 520, width: 190, height: 40 };
const amount = { ...light, x: 44, height: 40, valign: 'middle', align: 'center', fontSize: 22 } as const;
const coin = { x: 0, y: -1, width: 42, height: 42 };
const purseGround = image('', { ...darkPlate, left: 16, right: 0, y: 4, height: 32 });

/** Who the player is and what he owns. Its upper 60 pixels lie above the screen, under a notch. */
export const topBar = box(
  'boxTop',
  { y: -60, width: 720, height: 172, mouseThrough: true },
  image('', { skin: 'mainUI/img_topBg.png', width: 720, height: 200, mouseEnabled: false }),
  image('', { skin: 'mainUI/img_powerBg.png', x: 84, y: 110, width: 250, height: 46, mouseEnabled: false }),
  box(
    'headBox',
    { x: 8, y: 66, width: 96, height: 100 },
    image('', { skin: 'mainUI/img_headRim.png', width: 96, height: 96 }),
    image('img_headBg', face),
    image('img_head', face),
    image('kuang', { width: 96, height: 96 }),
    box(
      '',
      { x: 22, y: 80, width: 52, height: 24 },
      image('', { ...darkPlate, ...filled }),
      label('lblLv', { ...light, color: '#ffe9a8', fontSize: 18, centerX: 0, centerY: 0 }),
    ),
  ),
  label('txt_name', { ...light, x: 116, y: 76, width: 200, fontSize: 25, overflow: 'autoScroll' }),
  fontImage('power', { ...powerDigits, x: 168, y: 117 }),
  movieBitmap('mctitle', { x: 420, y: 104, scaleX: 0.65, scaleY: 0.65, alignCenter: true, visible: false }),
  box(
    '',
    { ...purse, y: 70 },
    purseGround,
    image('iconStone', coin),
    label('txt_stone', { ...amount, width: 110 }),
    button('btnRecharge', { skin: 'common/btn_add.png', x: 153, y: 1, width: 38, height: 38 }),
  ),
  box(
    '',
    { ...purse, y: 114 },
    purseGround,
    image('iconGold', coin),
    label('txt_gold', { ...amount, width: 110 }),
    fontImage('lblFlyGold', { ...flyDigits, right: 194 }),
  ),
);
