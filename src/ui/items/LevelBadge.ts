/*
 * Writes a level in picture digits on a stretched plate that is sized to them.
 */
import { layoutOf, Picture } from '#engine';
import { fontImage } from '#ui/text/parts';
import { cellDigits } from './cellDigits';

const BEYOND_TEXT = 3;

/** A small plate with a level on it. */
export class LevelBadge extends layoutOf(Picture)(
  { skin: 'itemRes/img_lvBg.png', sizeGrid: '8,10,8,10' },
  fontImage('passiveLev', { ...cellDigits, gap: -11, numGap: -17, y: -1, mouseEnabled: false }),
) {
  set text(level: string) {
    this.passiveLev.text = level;
    // Measured after the text is set, so that it fits the new digits.
    this.width = this.passiveLev.width + BEYOND_TEXT;
  }
}
