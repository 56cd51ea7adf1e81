import { box, button, image, label } from '#engine';
import { movieBitmap } from '#ui/animation/parts';
import { filled } from '#ui/controls/look';
import { fontImage } from '#ui/text/parts';
import { flyDigits, powerDigits } from './mainDigits';
import { darkPlate, light } from './mainLook';

const face = { x: 5, y: 5, width: 72, height: 72 };
const purse = { x: 520, width: 190, height: 40 };
const amount = { ...light, x: 44, height: 40, valign: 'middle', align: 'center', fontSize: 22 } as const;
const coin = { x: 0, y: -1, width: 42, height: 42 };
const purseGround = image('', { ...darkPlate, left: 16, right: 0, y: 4, height: 32 });

/**
 * Who the player is and what he owns. Its upper 60 pixels lie above the screen, under a notch; below its 150th run the
 * broadcasts.
 */
export const topBar = box(
  'boxTop',
  { y: -60, width: 720, height: 172, mouseThrough: true },
  image('imgTopGround', { skin: 'mainUI/img_topBg.png', width: 720, height: 200, mouseEnabled: false }),
  image('', { skin: 'mainUI/img_powerBg.png', x: 84, y: 104, width: 250, height: 46, mouseEnabled: false }),
  box(
    'headBox',
    { x: 14, y: 63, width: 82, height: 87 },
    image('', { skin: 'mainUI/img_headRim.png', width: 82, height: 82 }),
    image('img_headBg', face),
    image('img_head', { ...face, isOverlay: true }),
    image('kuang', { width: 82, height: 82, isOverlay: true }),
    box(
      '',
      { x: 15, y: 65, width: 52, height: 22 },
      image('', { ...darkPlate, ...filled }),
      label('lblLv', { ...light, color: '#ffe9a8', fontSize: 18, centerX: 0, centerY: 0 }),
    ),
  ),
  label('txt_name', { ...light, x: 116, y: 71, width: 200, fontSize: 25 }),
  fontImage('power', { ...powerDigits, x: 168, y: 111 }),
  movieBitmap('mctitle', { x: 420, y: 104, scaleX: 0.65, scaleY: 0.65, alignCenter: true, visible: false }),
  box(
    '',
    { ...purse, y: 66 },
    purseGround,
    image('iconStone', coin),
    label('txt_stone', { ...amount, width: 110 }),
    button('btnRecharge', { skin: 'common/btn_add.png', x: 153, y: 1, width: 38, height: 38 }),
  ),
  box(
    '',
    { ...purse, y: 109 },
    purseGround,
    image('iconGold', coin),
    label('txt_gold', { ...amount, width: 110 }),
    fontImage('lblFlyGold', { ...flyDigits, right: 194 }),
  ),
);
