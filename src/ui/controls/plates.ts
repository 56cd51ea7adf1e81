import { type Button, button, type FreeName, hbox, image, label, type Picture, type Props } from '#engine';
import { fontImage } from '../text/parts';
import { look } from './look';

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
