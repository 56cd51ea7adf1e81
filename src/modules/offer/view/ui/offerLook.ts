import { image } from '#engine';

/** A page of `TabFrame4` reaches above the content box. */
export const offerPage = { y: -40, width: 590, height: 850 } as const;

/** For `fontImage`. */
export const priceDigits = { skin: 'common/font_rmb.png', chars: '0123456789.¥', mouseEnabled: false } as const;

/** The dark ground of items on a poster. */
export const darkPlate = { skin: 'common/img_tipsBg2.png', sizeGrid: '10,14,10,12' } as const;

export const posterClose = { skin: 'common/btn_close.png', right: 14, top: 14, width: 54, height: 54 } as const;

/** Lies over a poster's picture: darkens it from a height on, and frames it in gold. */
export const posterDress = (darkFrom: number) =>
  [
    image('', {
      skin: 'res/bg/img_offerShade.png',
      sizeGrid: '200,4,4,4',
      left: 2,
      right: 2,
      top: darkFrom,
      bottom: 2,
    }),
    image('', { skin: 'res/bg/img_offerFrame.png', sizeGrid: '24,24,24,24', left: 0, right: 0, top: 0, bottom: 0 }),
  ] as const;
