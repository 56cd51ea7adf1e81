import type { Feature } from '#local/Feature';
import { sizeOf } from '#local/samples/looks';
import * as heroes from './heroes';

/** The heroes who join the player, and what it takes to win and to train them. */
export const pets: Feature = {
  tables: { ...heroes, clothHeight: heroes.pet.map(({ resourceId }) => sizeOf(resourceId)) },
};
