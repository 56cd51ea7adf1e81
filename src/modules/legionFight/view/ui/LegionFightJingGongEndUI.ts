/*
 * Lays out the popup that ends an attack, built on SuccessPopup with its own height and title
 * picture. A description runs across the top, the figure stands at the left, and the streak badge
 * and the gains stand at the right.
 */
import { box, button, data, image, label, layoutOf } from '#engine';
import type { LegionFightEnd_C } from '#proto';
import { look } from '#ui/controls/look';
import { SuccessPopup } from '#ui/messages/SuccessPopup';
import { mhtml } from '#ui/text/parts';
import { figure, gilt, light } from './warParts';

/**
 * Common look of the three lines of gains. Keys written after the spread win, which is how txt_gx
 * moves from 340 to 486.
 */
const line = { ...light, fontSize: 24, x: 340 } as const;

/**
 * The merit line is made of three parts: caption at 340, icon from 442 to 482 and amount from 486.
 * A longer caption would run under the icon, so the other two would have to move with it.
 */
export class LegionFightJingGongEndUI extends layoutOf(SuccessPopup)(
  { height: 600, titleSkin: 'legionFight/img_attackEnd.png' },
  data<LegionFightEnd_C>(),
  label('txt_desc', {
    ...gilt,
    fontSize: 24,
    x: 40,
    y: 130,
    width: 640,
    align: 'center',
    height: 68,
    wordWrap: true,
    leading: 6,
  }),
  image('', { skin: 'res/bg/img_dz.png', x: 100, y: 386, width: 180, height: 58 }),
  figure('bodySp', { x: 194, y: 406, mouseEnabled: false }),
  box(
    'lianBox',
    { x: 340, y: 204, width: 100, height: 100 },
    image('lian', { skin: 'legionFight/img_lian.png', width: 100, height: 100 }),
    label('txt_lianSheng', { ...gilt, fontSize: 38, centerX: 0, y: 26 }),
  ),
  mhtml('txt_myPoint', { ...line, y: 318 }),
  mhtml('txt_otherPoint', { ...line, y: 360 }),
  label('', { ...line, text: '乱战功勋', y: 402 }),
  image('icon', { x: 442, y: 396, width: 40, height: 40 }),
  label('txt_gx', { ...line, color: '#6ef76e', x: 486, y: 402 }),
  button('btn_yes', { ...look.mainButton, name: 'yes', label: '确 定', centerX: 0, y: 474 }),
) {}
