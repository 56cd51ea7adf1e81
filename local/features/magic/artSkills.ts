import type { Material } from '#local/art/materials';
import { MagicConst } from '#tables/MagicConst';
import { FINISHERS, MATERIALS, mifa } from '../miFa/arts';
import type { Definition } from './Definition';
import {
  atCaster,
  atTargets,
  blowsAway,
  casting,
  hurtsOnArrival,
  knocksBack,
  knocksFlying,
  missile,
  onCaster,
  onTargets,
  Pose,
  pose,
  quake,
  ranged,
  swung,
  underTarget,
} from './phrases';

/** How each type of arts strikes: with the fist, the sword, the body and the mind. */
const MANNERS: readonly ((art: { skillId: number; fullName: string }, material: Material) => Definition)[] = [
  (art, material) => ({
    ...art,
    damageDelay: 420,
    ...blowsAway,
    actions: [pose(Pose.thrust)],
    effects: [swung(`gather_${material}`), underTarget(`ring_${material}`, { delay: 420 }), quake(420)],
    onHit: [onTargets(`burst_${material}`)],
  }),
  (art, material) => ({
    ...art,
    magicType: MagicConst.RangeAttack,
    ...ranged,
    ...hurtsOnArrival,
    ...knocksBack,
    actions: [pose(Pose.swing, 0.6)],
    effects: [casting(`seal_${material}`), swung(`slash_${material}`, { delay: 260 })],
    onHit: [onTargets(`cross_${material}`)],
    special: { ...missile(`sword_${material}`, 900), delay: 360 },
  }),
  (art, material) => ({
    ...art,
    damageDelay: 380,
    ...knocksBack,
    actions: [pose(Pose.leap)],
    effects: [onCaster(`smoke_${material}`), swung(`slash_${material}`, { delay: 240 })],
    hits: [0, 120, 240],
    onHit: [onTargets(`cross_${material}`)],
  }),
  (art, material) => ({
    ...art,
    damageDelay: 520,
    ...knocksFlying,
    actions: [pose(Pose.thrust, 0.55)],
    effects: [casting(`seal_${material}`), atCaster(`dragon_${material}`)],
    onHit: [atTargets(`pillar_${material}`)],
  }),
];

/** The secret arts strike in the manner of their type and the colour of their quality. */
export const artSkills = mifa
  .filter(({ name }) => !FINISHERS[name])
  .map(({ skillId, name, type, quality }) => MANNERS[type - 1]!({ skillId, fullName: name }, MATERIALS[quality]!));
