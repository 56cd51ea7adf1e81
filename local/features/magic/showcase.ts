// What no skill of the game plays. The gallery has a case for each, under its `fullName`.
import { MagicConst } from '#tables/MagicConst';
import { resourceOf } from './art/looks';
import type { Definition, Effect } from './Definition';
import {
  blowsAway,
  casting,
  darkness,
  hurtsOnArrival,
  knocksBack,
  knocksFlying,
  missile,
  onArrival,
  onCaster,
  onTargets,
  Pose,
  pose,
  quake,
  ranged,
  shown,
  swung,
  underCaster,
} from './phrases';

/**
 * A definition before it has its number. Inferring One first makes the inner condition run for
 * each member of a union by itself; a plain Omit on a union would keep just the keys that its
 * members share.
 */
type Shown = Definition extends infer One ? (One extends Definition ? Omit<One, 'skillId'> : never) : never;

const { ADDTO_DEST_GROUND, ADDTO_TARGET, TOP, MIDDLE } = MagicConst;
/**
 * Ids follow from the position in the showcase, counted from here. showcaseSkills uses this very
 * number for the stream, so the stream has to stay first in ofTypes.
 */
const FIRST_ID = 175_001;

/**
 * What a sample needs when its blow is not the point. Spread it first, so that an entry can
 * replace parts of it, as the stream does with duration and damageDelay. The copies are shallow:
 * all of them hold the same actions and onHit arrays.
 */
const strike = { ...ranged, damageDelay: 300, actions: [pose(Pose.swing)], onHit: [onTargets('burst_gold')] };
/**
 * Both flying swords use this; the golden one spreads another picture over it and keeps the
 * flight.
 */
const sword = {
  ...shown('soulSword_frost'),
  moveRad: 220,
  flotRad: 40,
  offAngle: -120,
  addToType: ADDTO_DEST_GROUND,
  layerType: MIDDLE,
  hitRang: 20,
};

/**
 * One sample for each way of playing. Those that go on for a while raise duration from the 5000 of
 * ranged to 12,000. In channelOnCells the points are a flat list of pairs, x before y: five cells,
 * the middle and its four neighbours. An effectID below zero, as in the last three, asks for a
 * shake or a darkening and not for a picture.
 */
const ofTypes: Shown[] = [
  {
    fullName: 'stream',
    magicType: MagicConst.ContinueSectorBulletMagic,
    ...strike,
    duration: 12_000,
    isMutiAttack: 1,
    damageDelay: 200,
    effects: [underCaster('seal_water', { timeOut: 4000 })],
    sounds: [{ id: 'stream', delay: 120 }],
    special: { ...missile('arrow_water', 1200), attackCount: 4, showRadius: 40, delay: 120, count: 6, demageGap: 250 },
  },
  {
    fullName: 'channelOnCells',
    magicType: MagicConst.ContinueMagic,
    ...strike,
    duration: 12_000,
    isMutiAttack: 1,
    special: {
      ...shown('flames_flame'),
      addToType: ADDTO_DEST_GROUND,
      layerType: TOP,
      points: [0, 0, 1, 0, -1, 0, 0, 1, 0, -1],
      randomDelay: 200,
      count: 4,
      demageGap: 400,
    },
  },
  {
    fullName: 'sequence',
    magicType: MagicConst.SequenceLoopMagic,
    ...ranged,
    duration: 12_000,
    effects: [
      onCaster('gather_jade', { timeOut: 6000 }),
      onCaster('bloom_jade', { timeOut: 6000, hasDir: MagicConst.DIR_WORN }),
    ],
    special: { timeGap: 900 },
  },
  {
    fullName: 'souls',
    magicType: MagicConst.AbsorbSoul,
    ...ranged,
    special: {
      ...missile('soul_frost', 600),
      startId: Number(resourceOf('orb_frost')),
      count: 5,
      delay: 350,
      offsetX: 70,
      offsetY: 40,
      addToType: ADDTO_DEST_GROUND,
      layerType: MIDDLE,
    },
  },
  {
    fullName: 'spoils',
    magicType: MagicConst.ParabolaMagic,
    ...ranged,
    special: {
      ...missile('orb_gold', 700),
      count: 6,
      delay: 600,
      radius: 70,
      offsetX: 60,
      offsetY: -90,
      upTime: 220,
      downTime: 380,
    },
  },
  {
    fullName: 'flyingSword',
    magicType: MagicConst.FlightAttack,
    ...ranged,
    damageDelay: 150,
    onHit: [onTargets('cross_frost')],
    special: sword,
  },
  {
    fullName: 'MagicSword',
    magicType: MagicConst.FlightAttack,
    ...ranged,
    damageDelay: 150,
    onHit: [onTargets('cross_gold')],
    special: { ...sword, ...shown('soulSword_gold') },
  },
  {
    fullName: 'orbit',
    magicType: MagicConst.BuildMutiBallCast,
    ...strike,
    ...hurtsOnArrival,
    special: { ...missile('orb_flame', 800), count: 5, angleSpeed: 5, offsetX: 40, delay: 1600 },
  },
  {
    fullName: 'RandomAngleMagic',
    magicType: MagicConst.RandomAngleMagic,
    ...strike,
    effects: [onTargets('thrust_blood', { hasDir: MagicConst.DIR_RANDOM_ANGLE })],
  },
  { fullName: 'shake', ...strike, effects: [quake(0, 14)] },
  { fullName: 'mask', ...strike, effects: [darkness(900), casting('seal_light')] },
  { fullName: 'targetShake', ...strike, effects: [{ effectID: '-3', addToType: ADDTO_TARGET }] },
];

/**
 * The place of a name in the list is its teleportType: Linear is 0, Jump 1, Flash 2 and
 * FlashLinear 3. Sorting the names would label the wrong movement.
 */
const teleports = ['Linear', 'Jump', 'Flash', 'FlashLinear'].map(
  (name, teleportType): Shown => ({
    fullName: `teleport${name}`,
    magicType: MagicConst.TeleportMagic,
    ...strike,
    ...hurtsOnArrival,
    effects: [
      onCaster('smoke_silver', { addToType: MagicConst.ADDTO_SRC_GROUND }),
      underCaster('ring_gold', onArrival),
    ],
    special: { teleportType, moveTime: 500, jumpHeight: 160 },
  }),
);

/**
 * Since strike has no targetDeathType, the empty InPlace leaves it unset; the other three add
 * theirs in the last spread.
 */
const deaths = Object.entries({ InPlace: {}, Back: knocksBack, Flying: knocksFlying, Blown: blowsAway }).map(
  ([name, death]): Shown => ({ fullName: `death${name}`, ...strike, effects: [swung('slash_gold')], ...death }),
);

/**
 * The timeOut comes after the effect and so wins over one given in it: each sample shows for 1500.
 */
const showing = (fullName: string, effect: Effect): Shown => ({
  fullName,
  ...ranged,
  effects: [{ ...effect, timeOut: 1500 }],
});

/**
 * Runs through the values 0 to 7 of addToType, each replacing the ADDTO_ME of underCaster; the
 * layer stays BOTTOM.
 */
const places = Array.from({ length: 8 }, (_, addToType) =>
  showing(`addTo${addToType}`, underCaster('seal_gold', { addToType })),
);

/** The kinds that have pictures for each direction play sprite sheets. */
const WITH_SHEETS: readonly number[] = [1, 2, 6, 8, 9, 11];
/**
 * Runs through hasDir 0 to 11. For 6, which is among the sheets, sk becomes 0 and speed 60; for 3
 * the condition gives false, which spreads to nothing, and both stay at 1.
 */
const directions = Array.from({ length: 12 }, (_, hasDir) =>
  showing(
    `direction${hasDir}`,
    onCaster('thrust_gold', { hasDir, ...(WITH_SHEETS.includes(hasDir) && { sk: 0, speed: 60 }) }),
  ),
);

/**
 * Twelve types come first, so teleportLinear has index 12 and the id 175,013. An entry put in the
 * middle renumbers all behind it; add to the end of directions if the ids have to hold.
 */
export const showcase = [...ofTypes, ...teleports, ...deaths, ...places, ...directions].map(
  (definition, index): Definition => ({ skillId: FIRST_ID + index, ...definition }),
);

/** The stream is aimed by the stick, in a direction. */
export const showcaseSkills = [
  {
    id: FIRST_ID,
    level: 1,
    name: '连珠箭雨',
    desc: '箭随指尖，连绵不绝。',
    icon: 1013,
    skillType: 1,
    target: 1,
    skillPoint: 2,
    range: 5,
    parameter: 2,
  },
];

/** No map asks for it. The editor must keep it in the file all the same. */
export const weather: Definition[] = [
  { skillId: 3, fullName: '雨', effects: [underCaster('seal_water', { timeOut: 2000 })] },
];
