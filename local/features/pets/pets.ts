import { emblemsIn } from '#local/art/index';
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
  pictures: emblemsIn('res/icon/skill', {
    5001: 'saber-slash_leaf',
    5002: 'lotus-flower_blossom',
    5003: 'mailed-fist_bronze',
    5004: 'spear-feather_steel',
    5005: 'twirly-flower_frost',
    5006: 'thrown-daggers_venom',
    5007: 'high-shot_light',
    5008: 'lantern-flame_amber',
    5009: 'lyre_amethyst',
    5010: 'relic-blade_thunder',
    5011: 'spinning-sword_blossom',
    5012: 'enlightenment_light',
  }),
  entrance: ({ role }) => (role.isGrown && !role.fsId ? { fightPet: squad } : {}),
};
