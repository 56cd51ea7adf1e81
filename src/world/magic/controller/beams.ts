import { MathUtil, type Point } from '#core/objects/MathUtil';
import type { DisplayNode } from '#engine';
import type { AnimEffect } from '#ui/effects/AnimEffect';
import { heightOn } from '#ui/effects/placeOn';
import type { Player } from '#world/actors/Player';
import type { ContinuousData } from '../data/specialRecords';
import { angleTo, shifted } from '../places';

/** Where a beam is fastened to an actor, from its feet. */
export function anchorOf(actor: Player, { posType, rideUp, offsetX, offsetY }: ContinuousData): Point {
  return { x: offsetX, y: heightOn(actor, posType, rideUp) + offsetY };
}

/** The layer of an actor in which what points at another lies between the two. */
export function layerBetween(bearer: Player, other: Player, angle: number): DisplayNode {
  const { parent } = bearer;
  const isBehind =
    parent && parent === other.parent ? parent.indexOf(bearer) > parent.indexOf(other) : angle < 0 || angle >= 180;
  return isBehind ? bearer.bottomEffectLayer : bearer.topEffectLayer;
}

/** Fastens a unit to one actor and stretches it to a point of another. Both points count from the feet. */
export function stretch(
  unit: AnimEffect,
  [bearer, at]: [Player, Point],
  [other, end]: [Player, Point],
  lineWidth: number,
): void {
  const from = shifted(bearer, at.x, at.y);
  const to = shifted(other, end.x, end.y);
  unit.move(at.x, at.y).rotation = angleTo(from, to);
  unit.scaleX = MathUtil.getDistance(from, to) / lineWidth;
  const layer = layerBetween(bearer, other, unit.rotation);
  if (unit.parent !== layer) layer.addChild(unit);
}
