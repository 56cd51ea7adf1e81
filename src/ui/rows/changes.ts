import { ConvertUtil } from '#core/text/ConvertUtil';
import type { Picture } from '#engine';

const NEW = 'common/img_new.png';
const RISEN = 'common/img_jt3.png';
const FALLEN = 'common/img_jt4.png';

/** A plain number in the usual form of amounts; anything else, such as a percentage, as it is. */
export function amountText(value: string | number): string {
  const amount = Number(value);
  return value === '' || Number.isNaN(amount) ? `${value}` : ConvertUtil.tranWanAndYi(amount);
}

/** Marks a value that is new, has risen or has fallen. */
export function showChange(arrow: Picture, current: number, previous: number): void {
  arrow.visible = current !== previous;
  if (arrow.visible) arrow.skin = previous === 0 ? NEW : previous < current ? RISEN : FALLEN;
}
