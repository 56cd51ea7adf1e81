import type { Feature } from '#local/Feature';
import { sizeOf } from '#local/samples/looks';
import * as heroes from './heroes';

const { bodies, ...tables } = heroes;

/** The heroes who join the player, and what it takes to win and to train them. */
export const pets: Feature = {
  tables: { ...tables, clothHeight: heroes.pet.map(({ resourceId }) => sizeOf(resourceId)) },
  bodies,
};
