import type { DigitText, Picture } from '#engine';
import { ClipUtil } from '#ui/controls/ClipUtil';

/** The bar is at most full, its numbers are the true ones. Tells whether it is full. */
export function fillBar({ jd, txt_jd }: { jd: Picture; txt_jd: DigitText }, done: number, needed: number): boolean {
  const share = needed > 0 ? Math.min(1, done / needed) : 0;
  ClipUtil.setRectMask(jd, jd, share);
  txt_jd.text = `${done}/${needed}`;
  return share === 1;
}
