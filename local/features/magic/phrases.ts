// What definitions are written with.
import { MagicConst } from '#tables/MagicConst';
import { type Picture, resourceOf } from './art/looks';
import { LINE_LENGTH } from './art/missiles';
import type { Action, Effect } from './Definition';

const { ADDTO_ME, ADDTO_TARGET, ADDTO_DEST_GROUND, ADDTO_TARGET_GROUND, BOTTOM, TOP, MIDDLE } = MagicConst;
const { POS_ADDTO_MIDDLE: posType, DIR_START_END, DIR_AUTO_START_END } = MagicConst;
const ATTACK = 3;

/** The attacks that every body has. */
export const Pose = { swing: 0, thrust: 2, leap: 3 } as const;

/** A little slower than the scene, so that the eye can follow. */
export const pose = (id: number, speed = 0.7): Action => ({ actionType: ATTACK, actionIds: [id], speed });

function placed(usual: Effect) {
  return (picture: Picture, more?: Effect): Effect => {
    return { effectID: resourceOf(picture), sk: 1, speed: 1, ...usual, ...more };
  };
}

export const onCaster = placed({ addToType: ADDTO_ME, layerType: TOP, posType, rideUp: 1 });
export const atCaster = placed({ addToType: ADDTO_ME, layerType: TOP });
export const underCaster = placed({ addToType: ADDTO_ME, layerType: BOTTOM });
/** From the caster's middle towards its aim. */
export const swung = (picture: Picture, more?: Effect) =>
  onCaster(picture, { hasDir: DIR_AUTO_START_END, needTurn: true, radius: 20, ...more });

export const onTargets = placed({ addToType: ADDTO_TARGET, layerType: TOP, posType });
/** At their feet, mirrored when the skill goes left. */
export const atTargets = placed({ addToType: ADDTO_TARGET, layerType: TOP, hasDir: DIR_START_END });
export const underTarget = placed({ addToType: ADDTO_TARGET_GROUND, layerType: BOTTOM });
export const onGround = placed({ addToType: ADDTO_DEST_GROUND, layerType: BOTTOM });
export const inAir = placed({ addToType: ADDTO_DEST_GROUND, layerType: MIDDLE });
/** Among the actors, wherever the controller puts it. */
export const eachStep = placed({ addToType: ADDTO_DEST_GROUND, layerType: TOP, startType: MagicConst.SPECIAL });

export const onArrival = { startType: MagicConst.ARROW_END };
export const hurtsOnArrival = { demageStartType: MagicConst.ARROW_END };
/** The seal below one who casts from afar. */
export const casting = (picture: Picture) => underCaster(picture, { timeOut: 450 });

export const quake = (delay: number, pixels = 6): Effect => {
  return { effectID: '-1', delay, offsetX: pixels, timeOut: 250, speed: 40 };
};
export const darkness = (timeOut: number): Effect => ({ effectID: '-2', timeOut });

export const shown = (picture: Picture) => ({ bulletID: resourceOf(picture), playSpeed: 1 });

/** A projectile that points where it flies, from middle to middle. */
export const missile = (picture: Picture, moveSpeed: number) => {
  return { ...shown(picture), sk: 1, isAnimation: 1, needRotation: true, posType, moveSpeed };
};

export const beam = (picture: Picture) => ({ ...shown(picture), lineWidth: LINE_LENGTH.beam, posType, timeOut: 380 });

export const hook = (picture: Picture) => {
  return { ...shown(picture), lineWidth: LINE_LENGTH.hook, addToType: ADDTO_DEST_GROUND, layerType: MIDDLE };
};

export const knocksBack = { targetDeathType: MagicConst.BOUNCE };
export const blowsAway = { targetDeathType: MagicConst.DEATH_BLOW };
export const knocksFlying = {
  targetDeathType: MagicConst.FLY_BOUNCE,
  deathFly: { distTile: 3, duration: 500, upTime: 220, downTime: 260, upHeight: 120 },
};

/** Cast from afar, with time for what the speed of a fast fight does not shorten. */
export const ranged = { range: 1, duration: 5000 };
