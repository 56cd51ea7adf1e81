/*
 * Lays out the form for a bet: the contestant, two banners with the texts for winning and losing,
 * and a row that sets the number of coins by slider or by the buttons at its ends.
 */
import { box, button, data, image, label, layout, part, slider } from '#engine';
import type { LunDaoGuessVO } from '#proto';
import { look } from '#ui/controls/look';
import { namedPlate } from '#ui/controls/plates';
import { itemGrid } from '#ui/items/parts';
import { mhtml } from '#ui/text/parts';
import { LunDaoGuessItem2 } from '../../guessing/LunDaoGuessItem2';

/**
 * Both banners keep 20 from the edge, which leaves 614 − 40 − 552 = 22 between them.
 */
const banner = { y: 250, width: 276, height: 90 } as const;
/**
 * It shares the banner's width, so each text is centred under its picture, 8 below the banner's
 * end at 340.
 */
const prize = { y: 348, width: 276, align: 'center' } as const;

/**
 * The slider moves in whole steps from 0. Its upper end is not set in the layout, so the code that
 * fills the form has to supply it.
 */
export class LunDaoGuessVoteUI extends layout(
  { width: 614, height: 660 },
  data<LunDaoGuessVO>(),
  namedPlate('lblStage', { centerX: 0, y: 14 }),
  part(LunDaoGuessItem2)('contestant', { centerX: 0, y: 70 }),
  image('', { ...banner, skin: 'lunDao/img_s1.jpg', x: 20 }),
  image('', { ...banner, skin: 'lunDao/img_s2.jpg', right: 20 }),
  mhtml('lblWin', { ...prize, x: 20 }),
  mhtml('lblLose', { ...prize, right: 20 }),
  box(
    '',
    { x: 20, y: 406, width: 574, height: 140 },
    image('', look.inset),
    itemGrid('coinCell', { x: 20, y: 28, mouseEnabled: false }),
    label('lblNum', { x: 132, y: 26 }),
    label('lblOfCoins', { right: 24, y: 26 }),
    button('btnRec', { skin: 'common/btn_rec.png', x: 126, y: 70 }),
    slider('hs', { skin: 'common/buyCountSet.png', sizeGrid: '0,15,0,15', x: 184, y: 77, width: 314, min: 0, step: 1 }),
    button('btnAdd', { skin: 'common/btn_add.png', right: 18, y: 70 }),
  ),
  button('btnVote', { ...look.mainButton, label: '投 注', centerX: 0, bottom: 24 }),
) {}
