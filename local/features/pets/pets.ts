import type { Feature } from '#local/Feature';
import { sizeOf } from '#local/samples/looks';
import * as heroes from './heroes';

const { bodies, ...tables } = heroes;

const help = [107, 110].map((helpPetTid, index) => ({ grid: index + 1, helpPetId: `${9002 + index}`, helpPetTid }));
const squad = { id: '9001', tid: 104, level: 1, help };

/** The heroes who join the player, and what it takes to win and to train them. */
export const pets: Feature = {
  tables: { ...tables, clothHeight: heroes.pet.map(({ resourceId }) => sizeOf(resourceId)) },
  bodies,
  entrance: ({ role }) => (role.isGrown ? { fightPet: squad } : {}),
};
