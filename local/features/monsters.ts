import type { Feature } from '../Feature';
import { sizeOf } from '../samples/looks';
import * as hunted from '../samples/monsters';

/** Everything that is hunted, and who takes the shape of the player. */
export const monsters: Feature = {
  tables: { ...hunted, clothHeight: hunted.monster.map(({ resourceId }) => sizeOf(resourceId)) },
};
