import type { Rect } from './Rect';

const inside = (x: number, y: number) => (rect: Rect) =>
  x >= rect.x && y >= rect.y && x < rect.x + rect.width && y < rect.y + rect.height;

/** Where a node can be hit. What lies in an excluded region falls through to the nodes below. */
export class HitArea {
  constructor(
    public regions: readonly Rect[],
    public excluded: readonly Rect[] = [],
  ) {}

  contains(x: number, y: number): boolean {
    return this.regions.some(inside(x, y)) && !this.excluded.some(inside(x, y));
  }
}
