/*
 * Lays out a 720 by 1280 page of captioned sections on which effects can be shown: two buttons,
 * two pictures, a success panel, and the empty boxes `motions` and `displays`, which mark where
 * content goes. The class has no behaviour of its own. Named parts serve as handles for whoever
 * starts the effects, while the pictures with an empty name are mere decoration.
 */
import { box, button, image, label, layout } from '#engine';
import { captionsAt } from './sheet';

const caption = captionsAt(64);

/**
 * The three label colours are equal, so the text keeps its colour while the skin changes among its
 * three states.
 */
const shining = (name: string, skin: string, x: number, text: string) =>
  button(name, { skin, stateNum: 3, label: text, x, y: 140, labelColors: '#fbf9fa,#fbf9fa,#fbf9fa' });

/** Effects on controls, flying items and bodies in windows. */
export class EffectGalleryUI extends layout(
  { width: 720, height: 1280 },
  image('bg', { skin: 'common/img_panelDi.png', sizeGrid: '322,82,35,91', left: 0, right: 0, top: 0, bottom: 0 }),
  label('txt_title', { text: '特效', font: 'KaiTi', fontSize: 36, color: '#f7e6b5', centerX: 0, y: 32 }),

  caption('按钮与点击', 100),
  shining('btn_main', 'common/btn_1.png', 64, '领取'),
  shining('btn_second', 'common/btn_2.png', 250, '升级'),
  image('img_ring', { skin: 'mainUI/img_redPoint.png', x: 470, y: 140, width: 60, height: 60 }),
  image('img_press', { skin: 'res/icon/big/lotus1.png', x: 580, y: 130, width: 80, height: 80 }),

  image('', { skin: 'common/blackAlpha.png', x: 46, y: 214, width: 644, height: 366 }),
  box(
    'panel_success',
    { y: 270, width: 720, height: 290 },
    image('imgBg', {
      skin: 'res/bg/img_fight_victoryBg.png',
      sizeGrid: '287,0,97,0',
      left: 0,
      right: 0,
      top: 0,
      bottom: 0,
    }),
    image('', { skin: 'res/bg/img_gxhd.png', x: 360, y: 52, anchorX: 0.5, anchorY: 0.5 }),
  ),

  caption('动作', 600),
  box('motions', { y: 640 }),
  caption('飞往背包', 770),
  caption('角色', 880),
  box('displays', { y: 1180 }),
) {}
