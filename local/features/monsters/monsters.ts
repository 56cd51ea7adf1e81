import type { Feature } from '#local/Feature';
import { sizeOf } from '#local/samples/looks';
import { LOOKS } from './monsterBodies';
import * as hunted from './monsterRows';

/** Everything that is hunted, and who takes the shape of the player. */
export const monsters: Feature = {
  tables: { ...hunted, clothHeight: hunted.monster.map(({ resourceId, name }) => sizeOf(resourceId, LOOKS[name])) },
  bodies: Object.fromEntries(hunted.monster.map(({ resourceId, name }) => [resourceId, LOOKS[name]!])),
};
