import { image, label, layout } from '#engine';
import type { Stop } from '../../growthRows';
import { onPlate } from './anQiParts';

const half = { centerX: 0, width: 12, height: 75 } as const;

const skinOf = (isFilled: boolean) => (isFilled ? 'anQi/img_jd.png' : 'anQi/img_jdBg.png');

/** A row's piece of the track that runs down the list of levels. */
export class GrowthTrack extends layout(
  { width: 72, height: 150 },
  image('upper', half),
  image('lower', { ...half, y: 75 }),
  image('badge', { skin: 'anQi/img_yd1.png', centerX: 0, centerY: 0, width: 64, height: 40 }, label('txt_lv', onPlate)),
) {
  show({ weaponLevel, level, nextLevel, isFirst, isLast }: Stop): void {
    Object.assign(this.upper, { visible: !isFirst, skin: skinOf(weaponLevel >= level) });
    Object.assign(this.lower, { visible: !isLast, skin: skinOf(weaponLevel >= nextLevel) });
    this.badge.gray = weaponLevel < level;
    this.txt_lv.text = `${level}`;
  }
}
