import type { FreeName, Picture, Props } from '#engine';
import { button, image, label } from '#engine';
import { look } from '#ui/controls/look';

export const light = { color: '#fbf9fa', stroke: 3, strokeColor: '#1d2b2e' } as const;
export const darkPlate = { skin: 'common/img_blackBg.png', sizeGrid: '8,10,8,10' } as const;
export const lightPlate = { skin: 'dongTian/img_talk.png', sizeGrid: '12,12,12,12' } as const;
export const rowButton = { labelSize: 26, width: 118, height: 50 } as const;

/** The badge on which a number of workers stands. */
export const workerCount = <Name extends string>(name: FreeName<Name>, place: Props<Picture>) =>
  image(
    '',
    { skin: 'dongTian/img_numBg.png', width: 34, height: 34, ...place },
    label(name, { ...light, fontSize: 20, centerX: 0, centerY: 0 }),
  );

/** Ground, title and close button of a small window. */
export const smallWindow = (title: string) =>
  [
    image('', look.dialog),
    label('', { ...look.dialogTitle, text: title, font: 'KaiTi', fontSize: 30, centerX: 0, y: 20 }),
    button('btn_close', look.close),
  ] as const;
