/*
 * Describes the attacks of jobs and outfits and the two finishing blows on a boss as plain data:
 * the pose, what is drawn where, when it hurts and how the target falls. Entries are put together
 * by spreading the phrases, so a key written later replaces the same key from an earlier spread.
 * The exported list is joined with the others in magic.ts and goes through fileOf into
 * res/config/magic.xml. Skill ids have to stay unique across all those lists, which the magic test
 * checks.
 */
import { MagicConst } from '#tables/MagicConst';
import type { Definition } from './Definition';
import {
  atCaster,
  atTargets,
  blowsAway,
  casting,
  eachStep,
  hurtsOnArrival,
  knocksBack,
  knocksFlying,
  missile,
  onArrival,
  onCaster,
  onGround,
  onTargets,
  Pose,
  pose,
  quake,
  ranged,
  swung,
  underCaster,
  underTarget,
} from './phrases';

/**
 * Short names for the rain below; MIDDLE also lifts the rift of the finishers off the BOTTOM layer
 * that underTarget gives it.
 */
const { ADDTO_DEST_GROUND, MIDDLE } = MagicConst;

/**
 * Spread after a missile to let it fall on the ground that was aimed at. It shares no key with
 * what missile returns, so speed, rotation and picture stay as they were. The offset is far
 * greater in height than to the side, 480 against 110, which makes the fall steep with a slight
 * slant.
 */
const rain = { addToType: ADDTO_DEST_GROUND, layerType: MIDDLE, offsetX: -110, offsetY: -480 };

/**
 * The moments within an entry are tuned to each other, so move them together: 1013 shakes the
 * scene at 600, its damageDelay, and 1011 starts its thrust at 240 to hurt at 380. Entries with
 * hurtsOnArrival carry no damageDelay, as the arrival of the missile decides instead. In 2013
 * eight blades 45 degrees apart close the circle, 8 × 45 = 360, so attackCount and singleAngle
 * change as a pair. In 3013 actionIds must come after the spread of pose, which would otherwise
 * leave the single swing, and each id in it has its own effects in poses, -1 included.
 */
const ofJobs: Definition[] = [
  {
    skillId: 1011,
    fullName: '青锋剑诀',
    damageDelay: 380,
    ...knocksBack,
    actions: [pose(Pose.thrust)],
    effects: [swung('thrust_water', { delay: 240 })],
    onHit: [onTargets('cross_water')],
  },
  {
    skillId: 1012,
    fullName: '剑气凌霄',
    magicType: MagicConst.RangeAttack,
    ...ranged,
    ...hurtsOnArrival,
    ...blowsAway,
    actions: [pose(Pose.swing, 0.6)],
    effects: [swung('slash_frost', { delay: 260 })],
    onHit: [onTargets('cross_frost')],
    special: { ...missile('blade_frost', 600), delay: 360, through: 1, attackRadius: 640 },
  },
  {
    skillId: 1013,
    fullName: '万剑归宗',
    magicType: MagicConst.MultiFallingMagic,
    ...ranged,
    damageDelay: 600,
    ...knocksFlying,
    actions: [pose(Pose.leap, 0.5)],
    effects: [casting('seal_gold'), onCaster('gather_gold'), quake(600), onGround('ring_gold', onArrival)],
    hits: [0, 130, 260],
    onHit: [onTargets('burst_gold')],
    special: { ...missile('sword_gold', 1700), ...rain, count: 12, timeGap: 35, rangX: 110, rangY: 50 },
  },
  {
    skillId: 2011,
    fullName: '碧波掌',
    damageDelay: 420,
    ...knocksBack,
    actions: [pose(Pose.thrust)],
    effects: [swung('gather_water'), atTargets('wave_water', { delay: 240 })],
    onHit: [onTargets('burst_water')],
  },
  {
    skillId: 2012,
    fullName: '寒江凝雪',
    magicType: MagicConst.LineMagic,
    ...ranged,
    damageDelay: 720,
    actions: [pose(Pose.swing, 0.55)],
    effects: [casting('seal_frost'), eachStep('spikes_frost')],
    onHit: [onTargets('burst_frost')],
    special: { delay: 100, timeGap: 45, count: 7 },
  },
  {
    skillId: 2013,
    fullName: '龙吟九天',
    magicType: MagicConst.SectorBulletMagic,
    ...ranged,
    ...hurtsOnArrival,
    ...knocksFlying,
    actions: [pose(Pose.leap, 0.55)],
    effects: [atCaster('dragon_jade'), underCaster('ring_jade', { delay: 400 }), quake(450)],
    hits: [0, 120],
    onHit: [onTargets('burst_jade')],
    special: {
      ...missile('blade_jade', 1200),
      delay: 240,
      attackCount: 8,
      singleAngle: 45,
      showRadius: 90,
      attackRadius: 480,
    },
  },
  {
    skillId: 3011,
    fullName: '定海棍法',
    damageDelay: 480,
    ...blowsAway,
    actions: [pose(Pose.swing)],
    effects: [swung('staff_gold', { delay: 120, radius: -40 }), underTarget('ring_amber', { delay: 480 })],
    onHit: [onTargets('burst_gold')],
  },
  {
    skillId: 3012,
    fullName: '火眼金睛',
    magicType: MagicConst.RangeAttack,
    ...ranged,
    ...hurtsOnArrival,
    ...knocksBack,
    actions: [pose(Pose.thrust, 0.55)],
    effects: [swung('gather_flame'), atTargets('flames_flame', { ...onArrival, timeOut: 600 })],
    onHit: [onTargets('burst_flame')],
    special: { ...missile('meteor_flame', 600), delay: 400 },
  },
  {
    skillId: 3013,
    fullName: '分身千影',
    magicType: MagicConst.MeleeActJoinAttack,
    duration: 5000,
    damageDelay: 300,
    ...knocksFlying,
    actions: [
      {
        ...pose(Pose.swing, 1.2),
        exeType: MagicConst.EXE_JOINED,
        actionIds: [-1, Pose.swing, Pose.thrust, Pose.leap],
        poses: {
          [-1]: [onCaster('smoke_amber', { layerType: MagicConst.BOTTOM })],
          [Pose.swing]: [swung('slash_amber', { delay: 120 })],
          [Pose.thrust]: [swung('thrust_gold', { delay: 120 })],
          [Pose.leap]: [swung('staff_flame', { radius: -40 }), underTarget('ring_flame', { delay: 350 }), quake(350)],
        },
      },
    ],
    hits: [0, 150, 300, 450],
    onHit: [onTargets('cross_amber')],
  },
];

/**
 * The falling blades of 302 are a thinner form of 1013: five of them 70 apart span 4 × 70 = 280,
 * where twelve at 35 span 11 × 35 = 385. Its ring waits for the arrival, while the damage goes by
 * damageDelay, so a change of moveSpeed shifts the one and not the other.
 */
const ofOutfits: Definition[] = [
  {
    skillId: 301,
    fullName: '流云一击',
    damageDelay: 380,
    ...knocksBack,
    actions: [pose(Pose.swing)],
    effects: [swung('slash_steel', { delay: 240 })],
    onHit: [onTargets('smoke_silver'), onTargets('cross_steel')],
  },
  {
    skillId: 302,
    fullName: '凝光诀',
    magicType: MagicConst.MultiFallingMagic,
    ...ranged,
    damageDelay: 640,
    ...knocksFlying,
    actions: [pose(Pose.leap, 0.55)],
    effects: [casting('seal_light'), onGround('ring_light', onArrival)],
    onHit: [atTargets('pillar_light')],
    special: { ...missile('blade_light', 1500), ...rain, count: 5, timeGap: 70, rangX: 80, rangY: 40 },
  },
];

/** The role dashes across the boss once for each blow that it takes. */
const finishers = (
  [
    [9004, '一剑开天', 'light'],
    [9008, '法天象地', 'flame'],
  ] as const
).map(
  ([skillId, fullName, material]): Definition => ({
    skillId,
    fullName,
    magicType: MagicConst.TeleportMagic,
    damageDelay: 90,
    targetDeathDelay: 200,
    ...knocksFlying,
    actions: [pose(Pose.thrust, 1.5)],
    effects: [
      underTarget(`rift_${material}`, {
        layerType: MIDDLE,
        posType: MagicConst.POS_ADDTO_MIDDLE,
        hasDir: MagicConst.DIR_AUTO_START_END,
        delay: 100,
      }),
    ],
    hits: [0, 0, 0, 0, 0, 0],
    onHit: [onTargets(`burst_${material}`)],
    special: { teleportType: MagicConst.TELEPORT_RANDOM, moveTime: 180, delay: 60 },
  }),
);

/** The skills of jobs and outfits, and those that break a boss open. */
export const roleSkills = [...ofJobs, ...ofOutfits, ...finishers];
