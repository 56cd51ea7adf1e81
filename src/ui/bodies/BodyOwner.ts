import type { DisplayNode, Handler } from '#engine';

/** What the body animator needs of the actor whose body it draws. */
export interface BodyOwner {
  /** The letter of its kind, and that of its record. */
  readonly mType: string;
  readonly liveVO: { readonly mType: string } | null | undefined;
  /** The map on which it stands. */
  readonly bg: { readonly name: string } | null | undefined;
  /** Takes the skeletons. Its scale is the body's. */
  readonly bodyLayer: DisplayNode;
  /** What follows the present action: 0 stands, 1 repeats it, 2 holds its last frame, 3 stands ready to attack. */
  readonly endAct: number;
  /** Its motions differ while it rides. */
  readonly hasRideAct: boolean;
  readonly flyState: boolean;
  /** Runs when an attack is over, with the attacker and whether it was played to its end. */
  readonly attackPlayEndHandler: Handler | null | undefined;

  /** Another action may begin. */
  animUnLock: boolean;
  needCalHeight: boolean;
  /** How far the body is lifted on its mount, in pixels of the map; up is negative. */
  rideChangeH: number;

  getVisible(): boolean;
  invalidateDisplayList(): void;
  /** An action has ended: decides what follows. */
  play(): void;
}
