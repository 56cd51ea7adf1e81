import type { Feature, RedNode } from '#local/Feature';
import { buttons } from './buttons';
import { openFunction } from './openings';

/** The red points of the buttons. Features hang their own below them. */
const nodes: RedNode[] = [
  ...[2, 3, 4, 5, 7, 8, 9, 10, 11, 13, 37, 40, 42, 43, 44, 45, 46, 3602, 900020, 1200020].map(id => ({ id })),
  { id: 3601, parent: 2 },
];

/** The main screen: its pictures, when its buttons open, and where its red points are. */
export const mainUI: Feature = {
  tables: { openFunction },
  pictures: buttons,
  redPoints: { nodes },
};
