import { NumberUtil } from '#core/text/NumberUtil';
import type { ShendiaoMain_C, ShendiaoNumVO } from '#proto';

export const CLAIMED = 2;

/** The lengths of a stretch's bars: up to the first milestone's far side, up to any other's, and from there on. */
const LEAD_IN = 28;
export const UP_TO = 97;
const BEYOND = 23;

/** An ordinary milestone, with the goals before and after it and the spins that were made. */
export interface TrackEntry {
  readonly vo: ShendiaoNumVO;
  readonly before: number | undefined;
  readonly after: number | undefined;
  readonly spins: number;
}

const isRare = ({ item }: ShendiaoNumVO) => item.length > 0;
const clamp = NumberUtil.format0_1;

/** The milestone whose reward the player chooses. */
export const rareOf = ({ numList }: ShendiaoMain_C) => numList.filter(isRare).at(-1);

export const isWaiting = ({ vo, spins }: TrackEntry) => vo.num <= spins && vo.state !== CLAIMED;

export function trackEntries({ numList, tnum }: ShendiaoMain_C): TrackEntry[] {
  return numList.flatMap((vo, index) => {
    const next = numList[index + 1];
    const after = next && !isRare(next) ? next.num : undefined;
    return isRare(vo) ? [] : { vo, before: numList[index - 1]?.num, after, spins: tnum };
  });
}

/** How long the lead-in and the bar of a stretch are. The way between two milestones is half in each one's stretch. */
export function fillOf({ vo: { num }, before, after, spins }: TrackEntry): { leadIn: number; bar: number } {
  if (before === undefined) {
    if (spins < num) return { leadIn: LEAD_IN * clamp(spins / num), bar: 0 };
    return { leadIn: LEAD_IN, bar: after !== undefined && spins < after ? Math.min(spins - num, BEYOND) : BEYOND };
  }
  const half = (num - before) / 2;
  if (spins < num) return { leadIn: 0, bar: Math.ceil(UP_TO * clamp((spins - before - half) / half)) };
  const beyond = after === undefined ? 0 : BEYOND * clamp((spins - num) / ((after - num) / 2));
  return { leadIn: 0, bar: Math.ceil(UP_TO + beyond) };
}
