import { box, image, label } from '#engine';
import { sectionTitle } from '../controls/plates';

const ornament = { skin: 'common/img_hwLeft.png', width: 124, height: 26, anchorX: 1, centerY: 0 } as const;
const words = { font: 'KaiTi', fontSize: 25, centerX: 0, centerY: 0 } as const;

/** For layouts: the heading of a section on paper. It is 36 high. */
export const bandHeading = (text: string, y: number) => sectionTitle(text, { centerX: 0, y, width: 300, height: 36 });

/** The same for dark grounds, between two ornaments. */
export const ornateHeading = (text: string, y: number) =>
  box(
    '',
    { centerX: 0, y, width: 400, height: 36, mouseEnabled: false },
    image('', { ...ornament, x: 134 }),
    image('', { ...ornament, x: 266, scaleX: -1 }),
    label('', { ...words, text, color: '#f7e6b5' }),
  );
