import {
  type Box,
  type Button,
  box,
  button,
  type FreeName,
  hbox,
  image,
  type Label,
  label,
  type Picture,
  type Props,
} from '#engine';
import { fontImage } from '../text/parts';
import { filled, look } from './look';

/** For layouts: a golden band with the name of a section, 34 high. */
export const sectionTitle = (text: string, place: Props<Picture>) =>
  image(
    '',
    { skin: 'common/img_hdzbTitleBg.png', sizeGrid: '0,40,0,40', width: 240, height: 34, ...place },
    label('', { text, font: 'KaiTi', fontSize: 24, color: '#5a3a12', centerX: 0, centerY: 0 }),
  );

/** For layouts: a jade plate with a name that the view writes, 44 high. */
export const namedPlate = <Name extends string>(name: FreeName<Name>, place: Props<Picture>) =>
  image(
    '',
    { skin: 'common/img_hdzbTitleBg2.png', sizeGrid: '0,40,0,40', width: 300, height: 44, ...place },
    label(name, { font: 'KaiTi', fontSize: 27, color: '#f7e6b5', centerX: 0, centerY: 0 }),
  );

/** For layouts: a name that the view writes with `upright`, on a plate that is as long as the name. */
export const uprightPlate = <Name extends string>(
  name: FreeName<Name>,
  place: Props<Box>,
  { ground = look.darkPlate, ...text }: Props<Label> & { ground?: Props<Picture> } = {},
) =>
  box(
    '',
    { width: 42, ...place },
    image('', { ...ground, left: 0, right: 0, top: -4, bottom: -4 }),
    label(name, { font: 'KaiTi', fontSize: 26, color: '#f7e6b5', centerX: 0, ...text }),
  );

/** For layouts: "战力" and its digits on a dark plate, 40 high. */
export const powerPlate = <Name extends string>(name: FreeName<Name>, place: Props<Picture>) =>
  image(
    '',
    { ...look.darkPlate, width: 232, height: 40, ...place },
    hbox(
      '',
      { centerX: 0, centerY: 0, space: 2 },
      image('', { skin: 'common/power2.png' }),
      fontImage(name, { skin: 'common/numPower.png', chars: '0123456789.万亿', gap: -14, numGap: -32 }),
    ),
  );

/** For layouts: what the player holds of a currency, with its icon and a "+" that leads to more; 180 by 34. */
export const purse = <Icon extends string, Count extends string, Add extends string>(
  icon: FreeName<Icon>,
  count: FreeName<Count>,
  add: FreeName<Add>,
  { skin = '', ...place }: Props<Box> & { skin?: string },
) =>
  box(
    '',
    { width: 180, height: 34, ...place },
    image('', { ...filled, ...look.moneyPlate }),
    image(icon, { skin, x: -8, centerY: 0, width: 44, height: 44 }),
    label(count, { text: '0', color: '#fbf9fa', fontSize: 22, centerX: 0, centerY: 0 }),
    button(add, { skin: 'common/img_add.png', stateNum: 1, right: 2, centerY: 0 }),
  );

/** For layouts: a round button that is all picture. */
export const emblemButton = <Name extends string>(name: FreeName<Name>, skin: string, place: Props<Button>) =>
  button(name, { skin, stateNum: 1, width: 84, height: 84, ...place });

/** For layouts: the ground of a small window, its title in large brush letters and its close button. */
export const smallWindow = <Name extends string>(name: FreeName<Name>, text = '') =>
  [
    image('', look.dialog),
    label(name, { ...look.dialogTitle, text, font: 'KaiTi', fontSize: 30, centerX: 0, y: 20 }),
    button('btn_close', look.close),
  ] as const;
