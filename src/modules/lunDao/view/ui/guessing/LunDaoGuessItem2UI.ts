/*
 * Lays out one contestant who can be bet on: portrait, odds and heat on the left, name, power and
 * stake on the right, and a button to bet.
 */
import { button, data, image, label, layout } from '#engine';
import { contestLook } from '#modules/contest/view/ui/contestLook';
import type { LunDaoGuessVO } from '#proto';
import { look } from '#ui/controls/look';
import { portrait } from '#ui/players/parts';
import { fontImage, mhtml } from '#ui/text/parts';

/**
 * btnVote and imgState share the lower right corner. The picture is drawn on top but ignores the
 * mouse, so it does not block the button. The odds are centred at 143 − 90 = 53, beneath the
 * portrait.
 */
export class LunDaoGuessItem2UI extends layout(
  { width: 286, height: 166 },
  data<LunDaoGuessVO>(),
  image('bg', look.row),
  portrait('head', { x: 10, y: 12 }),
  fontImage('fontOdds', {
    skin: 'lunDao/img_num2.png',
    chars: '0123456789倍',
    gap: -6,
    numGap: -10,
    centerX: -90,
    y: 96,
  }),
  label('lblName', { x: 104, y: 12, width: 176 }),
  label('lblPower', { x: 104, y: 44, fontSize: 20, color: '#b5541c' }),
  mhtml('lblStake', { x: 104, y: 70, width: 178, fontSize: 20 }),
  image('', { skin: 'lunDao/img_fire.png', x: 14, y: 132, width: 24, height: 24 }),
  label('lblHeat', { x: 42, y: 132, fontSize: 20 }),
  button('btnVote', { ...contestLook.smallButton, label: '投 注', right: 10, bottom: 8, height: 46 }),
  image('imgState', { right: 14, bottom: 8, width: 60, height: 60, mouseEnabled: false }),
) {}
