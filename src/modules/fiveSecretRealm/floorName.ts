import { WuxinCopyConfig } from '#data/contests/WuxinCopyConfig';

/** The place and the floor, "艮土秘境61层". */
export function floorName(id: number): string | undefined {
  const floor = WuxinCopyConfig.getInstance().getCopyMode(id);
  return floor && `${floor.nume}${floor.nume2}`;
}
