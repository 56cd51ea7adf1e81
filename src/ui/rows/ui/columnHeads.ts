import { image, label, type Picture, type Props } from '#engine';

/** For layouts: a band above a list with the names of its columns, each centred on its x. */
export const columnHeads = (place: Props<Picture>, columns: Readonly<Record<string, number>> = {}) =>
  image(
    '',
    { skin: 'common/img_gridTitleBg.png', sizeGrid: '0,40,0,40', width: 574, height: 40, centerX: 0, ...place },
    ...Object.entries(columns).map(([text, x]) => label('', { text, x, anchorX: 0.5, centerY: 0, fontSize: 21 })),
  );
