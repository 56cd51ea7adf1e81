import type { DisplayNode } from '#engine';

/** What an effect needs of the actor on which it stands. */
export interface EffectTarget {
  readonly x: number;
  readonly y: number;
  readonly bodyHeight: number;
  /** How far its mount lifts it; up is negative. */
  readonly rideChangeH: number;
  readonly animal?: { readonly playSpeed: number } | null;
}

/** What the table of the skill effects says of one effect. */
export interface EffectEntry {
  /** 0 and 1 stand in an actor, 4 and 5 on the ground below one. */
  readonly addToType: number;
  /** At the actor's feet, middle or head: 0 to 2. */
  readonly posType: number;
  readonly offsetX: number;
  readonly offsetY: number;
  readonly layerType?: number;
  readonly startType?: number;
  readonly actId?: number;
  readonly stopLast?: number;
}

const IN_ACTOR = new Set([0, 1]);
const ON_GROUND = new Set([4, 5]);
/** Of the body's height, by position. */
const SHARES = [0, 0.5, 1];

/** How far above an actor's feet its middle or its head is, with the lift of its mount; up is negative. */
export function heightOn({ bodyHeight, rideChangeH }: EffectTarget, posType: number, rideUp: number): number {
  const lift = rideChangeH && (rideUp === 1 ? rideChangeH : -rideUp);
  return lift - bodyHeight * (SHARES[posType] ?? 0);
}

/** Puts an effect that is in an actor to a height on it. */
export function placeInActor(effect: DisplayNode, target: EffectTarget, entry: EffectEntry, rideUp: number): void {
  if (IN_ACTOR.has(entry.addToType)) effect.y = heightOn(target, entry.posType, rideUp);
}

/** Puts an effect that is on the ground to where an actor stands, or above it. */
export function placeOnGround(effect: DisplayNode, target: EffectTarget, entry: EffectEntry, rideUp: number): void {
  const { addToType, posType, offsetX, offsetY } = entry;
  if (!ON_GROUND.has(addToType)) return;
  effect.move(target.x + offsetX, target.y + offsetY + (posType ? heightOn(target, posType, rideUp) : 0));
}
