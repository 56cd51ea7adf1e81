import type { FreeName, Picture, Props } from '#engine';
import { image, label } from '#engine';
import { look } from '#ui/controls/look';

export const lightPlate = { skin: 'dongTian/img_talk.png', sizeGrid: '12,12,12,12' } as const;
export const rowButton = { labelSize: 26, width: 118, height: 50 } as const;

/** The badge on which a number of workers stands. */
export const workerCount = <Name extends string>(name: FreeName<Name>, place: Props<Picture>) =>
  image(
    '',
    { skin: 'dongTian/img_numBg.png', width: 34, height: 34, ...place },
    label(name, { ...look.outlined, fontSize: 20, centerX: 0, centerY: 0 }),
  );
