import { type Attributes, attributesWorth } from '#local/power';
import { monster } from './monsterRows';

/** The row of a monster that looks like a known one and has a power of its own, and perhaps rates. */
export function variantOf(baseId: number, id: number, power: number, rates: Attributes = {}) {
  const base = monster.find(row => row.id === baseId)!;
  return { ...base, id, attribute: Object.entries({ ...attributesWorth(power), ...rates }).join('|') };
}

/** The power of the stage at a place from 0, where each is so many times as hard as the one before. */
export const powerAt = (first: number, growth: number, place: number) =>
  Math.round((first * growth ** place) / 10) * 10;
