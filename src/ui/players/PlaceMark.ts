import { image, label, layout } from '#engine';

const LAST_MEDAL = 3;

/** A place in a ranking: a medal for the first three, else its number, or a range such as "4-10". */
export class PlaceMark extends layout(
  { width: 60, height: 60, mouseEnabled: false },
  image('imgMedal', { centerX: 0, centerY: 0 }),
  label('txt_place', { centerX: 0, centerY: 0 }),
) {
  /** A range that begins among the first three has the medal of its first place. */
  medalsForRanges = false;

  /** A number, or places as tables write them: "4,10". */
  show(places: number | string): void {
    const [first = 0, last = first] = `${places}`.split(',').map(Number);
    const isSingle = first === last;
    const hasMedal = first > 0 && first <= LAST_MEDAL && (isSingle || this.medalsForRanges);
    const fitsBadge = isSingle && first < 100;
    this.imgMedal.skin = hasMedal || fitsBadge ? `common/img_rank${hasMedal ? first : 'N'}.png` : '';
    this.txt_place.text = hasMedal ? '' : isSingle ? first || '-' : `${first}-${last}`;
  }
}
