import type { Feature } from '../Feature';
import * as heroes from '../samples/heroes';
import { sizeOf } from '../samples/looks';

/** The heroes who join the player, and what it takes to win and to train them. */
export const pets: Feature = {
  tables: { ...heroes, clothHeight: heroes.pet.map(({ resourceId }) => sizeOf(resourceId)) },
};
