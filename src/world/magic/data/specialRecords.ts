import { MagicConst } from '#tables/MagicConst';
import { flag, list, number, numberOrList, optionalNumber, resource, unread } from './fields';
import { MagicData, type MagicDataClass, special } from './MagicData';

// Times are in ms, lengths in pixels, speeds in pixels a second, angles in degrees. `playSpeed` is the gap between two
// frames of a sprite sheet, or the rate of a skeleton.

/** A projectile. */
export class BulletData extends special(MagicData, {
  offered: {
    /** It loops while it flies. */
    isAnimation: number(),
    bulletID: resource,
    playSpeed: number(1),
    delay: number(),
    moveSpeed: number(800),
    posType: number(),
    angle: optionalNumber,
    showDelay: number(),
    /** How long it stays where it has arrived. */
    delayClear: number(500),
    needRotation: flag,
    needTurn: flag,
    offsetY: number(),
  },
  others: {
    /** Above 0 it flies this far, wherever the target is. */
    attackRadius: number(450),
    offsetX: number(),
    hasDir: number(),
    sk: number(1),
    rideUp: number(),
    /** It pierces the target. */
    through: number(),
    blendMode: number(),
    isMuti: flag,
  },
}) {}

/** A projectile that falls from its offset. */
export class FallingData extends special(BulletData, {
  offered: { offsetX: number(), rangX: number(), rangY: number(), showScale: number(1, 1) },
}) {}

/** A rain or a rush of projectiles. */
export class MultiFallingData extends special(FallingData, {
  offered: {
    addToType: number(3),
    layerType: number(),
    count: number(),
    demageCount: number(),
    demageGap: number(),
    timeGap: number(),
    timeOut: number(),
    pauseTime: number(),
    pauseClear: number(),
    randomDelay: number(),
    showOnDelay: unread(false),
  },
  others: { shakeTime: unread(0), shakeDelay: unread(0) },
}) {}

/** Volleys, or balls that circle the caster. */
export class DartleData extends special(BulletData, {
  offered: { demageGap: number(80), count: number(1, 1), timeGap: number(30, 100), angleSpeed: number(1, 1) },
  others: { demageCount: number(10) },
}) {}

/** A flying sword. */
export class FlightData extends special(BulletData, {
  sealBase: true,
  offered: {
    bulletID: resource,
    playSpeed: number(1),
    moveSpeed: number(800),
    /** How far from the target a strike starts, and by how much more at random. */
    moveRad: number(280),
    flotRad: number(50),
    delay: number(),
    fragmentGap: number(20),
    atkCount: number(2),
    /** The side from which the first strike comes. */
    offAngle: number(-120),
    addToType: number(4),
    layerType: number(1),
    /** By how much a strike may miss the chest. */
    hitRang: number(20),
  },
}) {}

export class RangeDartleData extends special(BulletData, {
  offered: { points: list, count: number(6), demageGap: number(80), gridWidth: number(), gridHeight: number() },
}) {}

/** A fan of projectiles. */
export class SectorBulletData extends special(BulletData, {
  offered: {
    attackCount: number(2),
    /** Between neighbours. */
    singleAngle: number(),
    singleDelay: number(100),
    attackRadius: number(450),
    /** How far from the start a projectile appears. */
    showRadius: number(),
    showScale: number(1, 1),
    zoomIn: number(1, 1),
    tiltAngle: number(),
  },
}) {}

/** Fan after fan. */
export class ContinueSectorData extends special(SectorBulletData, {
  offered: { demageGap: number(), count: number() },
}) {}

/** Souls or orbs that leave the target and are drawn into the caster. */
export class ParabolaData extends special(BulletData, {
  others: {
    /** The resource while it rises. */
    startId: number(),
    count: number(3),
    addToType: number(),
    layerType: number(),
    upTime: number(),
    downTime: number(),
    radius: number(),
  },
}) {}

/** Chains, hooks and tethers. */
export class ContinuousData extends special(MagicData, {
  offered: {
    bulletID: resource,
    continuousType: number(),
    playSpeed: number(1),
    delay: number(),
    demageGap: number(30),
    demageCount: number(3),
    timeOut: number(500),
    /** The length of the picture at scale 1. */
    lineWidth: number(32, 32),
    addToType: number(),
    layerType: number(),
    offsetX: number(),
    offsetY: number(),
  },
  others: { moveSpeed: number(), dragDelay: number(100), rideUp: number(), posType: number() },
}) {}

/** An effect that is kept up for some pulses. */
export class ContinueData extends special(MagicData, {
  offered: {
    bulletID: resource,
    playSpeed: number(1),
    delay: number(),
    layerType: number(),
    addToType: number(1),
    /** Cells round the origin: x, y, x, y ... */
    points: list,
    count: number(3),
    demageGap: number(30),
    randomOffset: number(),
    randomDelay: number(),
    offsetX: number(),
    offsetY: number(),
  },
}) {}

/** Effects at random places of an area. */
export class RangeCircleData extends special(MagicData, {
  offered: {
    bulletID: resource,
    playSpeed: number(1),
    radius: number(130),
    delay: number(),
    timeGap: number(30),
    count: number(12),
    posType: number(1),
    addToType: number(3),
    layerType: number(),
  },
  others: { sk: number(1), timeRang: unread(500), demageGap: unread(30), demageCount: unread(10) },
}) {}

/** Effects step by step along a line. */
export class LineData extends special(MagicData, {
  offered: {
    isAnimation: number(),
    bulletID: resource,
    playSpeed: numberOrList(80),
    offsetY: number(),
    delay: number(),
    timeGap: number(),
    count: number(),
  },
}) {}

export class TeleportData extends special(MagicData, {
  offered: { teleportType: number(), fragmentGap: number(), delay: number(), jumpHeight: number(160) },
  /** Without a `moveTime` each cell takes `stepTime`. */
  others: { moveTime: number(), stepTime: number(), sk: number(1) },
}) {}

export class SequenceLoopData extends special(MagicData, {
  offered: { timeGap: number(10_000) },
  others: { sk: number(1) },
}) {}

export class RadiateData extends special(MagicData, {
  offered: { bulletID: resource, playSpeed: numberOrList(80), lineWidth: number(440), delay: number() },
}) {}

export class SurroundWaveData extends special(MagicData, {
  offered: {
    bulletID: resource,
    playSpeed: numberOrList(80),
    waveCount: number(4),
    delay: number(),
    timeGap: number(100),
    waveRadius: number(110),
    count: number(8),
  },
  others: { sk: number(1) },
}) {}

/** The special record of each magic type that has one. */
export const specialRecords = {
  [MagicConst.RangeAttack]: BulletData,
  [MagicConst.RangeMoveAttack]: BulletData,
  [MagicConst.DartleBulletMagic]: DartleData,
  [MagicConst.BuildMutiBallCast]: DartleData,
  [MagicConst.SectorBulletMagic]: SectorBulletData,
  [MagicConst.SurroundWaveMagic]: SurroundWaveData,
  [MagicConst.MultiRangeCircleMagic]: RangeCircleData,
  [MagicConst.ContinuousMagic]: ContinuousData,
  [MagicConst.CatchDragMagic]: ContinuousData,
  [MagicConst.ContinuousMagic1]: ContinuousData,
  [MagicConst.ContinuousMagic2]: ContinuousData,
  [MagicConst.RadiateMagic]: RadiateData,
  [MagicConst.TeleportMagic]: TeleportData,
  [MagicConst.ContinueMagic]: ContinueData,
  [MagicConst.IntervalAttack]: ContinueData,
  [MagicConst.FallingMagic]: FallingData,
  [MagicConst.MultiFallingMagic]: MultiFallingData,
  [MagicConst.ContinueRangeRush]: MultiFallingData,
  [MagicConst.ContinueSectorBulletMagic]: ContinueSectorData,
  [MagicConst.SequenceLoopMagic]: SequenceLoopData,
  [MagicConst.LineMagic]: LineData,
  [MagicConst.RangeDartleMagic]: RangeDartleData,
  [MagicConst.AbsorbSoul]: ParabolaData,
  [MagicConst.ParabolaMagic]: ParabolaData,
  [MagicConst.FlightAttack]: FlightData,
} as const satisfies Record<number, MagicDataClass>;
