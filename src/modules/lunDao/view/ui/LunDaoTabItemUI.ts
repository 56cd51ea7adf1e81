/*
 * Lays out a tab with a caption in picture glyphs and a lock.
 */
import { button, image, layout } from '#engine';
import { contestLook } from '#modules/contest/view/ui/contestLook';
import { fontImage } from '#ui/text/parts';

/**
 * The caption can use just the characters in `chars`. Caption and lock ignore the mouse, so clicks
 * on them reach the button.
 */
export class LunDaoTabItemUI extends layout(
  { width: 190, height: 60 },
  button('btn', { skin: 'common/tab_plus2.png', stateNum: 2, ...contestLook.filled }),
  fontImage('txt', {
    skin: 'lunDao/img_num.png',
    chars: '0123456789强决赛',
    gap: -6,
    numGap: -10,
    centerX: 0,
    centerY: 0,
    mouseEnabled: false,
  }),
  image('lock', { skin: 'common/img_lock.png', x: 8, y: 6, scaleX: 0.8, scaleY: 0.8, mouseEnabled: false }),
) {}
