import { DirectUtil } from '#core/objects/DirectUtil';
import { MathUtil, type Point } from '#core/objects/MathUtil';
import { MagicConst } from '#tables/MagicConst';
import { SceneConst } from '#tables/SceneConst';
import { heightOn } from '#ui/effects/placeOn';
import type { Player } from '#world/actors/Player';
import type { SceneMap } from '#world/map/SceneMap';
import { cellCentre } from '#world/things/cellCentre';
import { FIGHT_MAP } from '#world/things/ThingMap';

// A "spot" is a place as records and messages name it: a cell on a tiled map, and pixels from the top middle on a
// picture map, which has no cells.

const CELL = SceneConst.GridW;

export const isPictureMap = (map: SceneMap) => map.name === FIGHT_MAP;

export function pixelOf(map: SceneMap, spot: Point): Point {
  if (isPictureMap(map)) return { x: (map.sceneWidth >> 1) + spot.x, y: spot.y };
  return cellCentre(spot.x, spot.y);
}

export function spotAt(map: SceneMap, pixel: Point): Point {
  if (isPictureMap(map)) return { x: pixel.x - (map.sceneWidth >> 1), y: pixel.y };
  return { x: Math.floor(pixel.x / CELL), y: Math.floor(pixel.y / CELL) };
}

export function spotOf({ liveVO }: Player): Point {
  return { x: liveVO?.mX ?? 0, y: liveVO?.mY ?? 0 };
}

/** The pixel from which cells are counted for an actor: the middle of its cell, on a picture map its very place. */
export function standOf(map: SceneMap, actor: Player): Point {
  return isPictureMap(map) ? placeOf(actor) : pixelOf(map, spotOf(actor));
}

/** A picture map has no bounds. */
export function isOnMap(map: SceneMap, pixel: Point): boolean {
  const { x, y } = spotAt(map, pixel);
  return isPictureMap(map) || (x >= 0 && y >= 0 && x < map.tilecols && y < map.tilerows);
}

export const placeOf = ({ x, y }: Point): Point => ({ x, y });

export const shifted = ({ x, y }: Point, right: number, down: number): Point => ({ x: x + right, y: y + down });

export const byCells = (from: Point, columns: number, rows: number) => shifted(from, columns * CELL, rows * CELL);

/** The point so many pixels away in a direction. Angles are in degrees, clockwise from the right. */
export function along(from: Point, angle: number, length: number): Point {
  const radians = MathUtil.getRadian(angle);
  return shifted(from, length * Math.cos(radians), length * Math.sin(radians));
}

export const angleTo = (from: Point, to: Point) => MathUtil.getAngleII(to.y - from.y, to.x - from.x);

export const directionTo = (from: Point, to: Point) => DirectUtil.Diff2Dir(to.x - from.x, to.y - from.y);

export const isSamePlace = (a: Point, b: Point) => a.x === b.x && a.y === b.y;

export const pointsLeft = (angle: number) => Math.abs(angle) > 90;

/** How many ms some pixels take at a speed in pixels a second. Without a speed they take none. */
export const timeFor = (length: number, speed: number) => (speed > 0 ? (1000 * length) / speed : 0);

export const eitherWay = () => (Math.random() > 0.5 ? -1 : 1);

export const upTo = (most: number) => Math.random() * most;

/** Feet, middle or head of an actor. With `rideUp` 1 it rises with the mount, with another number by so many pixels. */
export function pointOn(actor: Player, posType: number, rideUp = 0): Point {
  if (posType !== MagicConst.POS_ADDTO_TOP_AREA) return shifted(actor, 0, heightOn(actor, posType, rideUp));
  const scatter = () => Math.floor(upTo(3)) - 1;
  return byCells(pointOn(actor, MagicConst.POS_ADDTO_TOP, rideUp), scatter(), scatter());
}

export const middleOf = (actor: Player, rideUp = 0) => pointOn(actor, MagicConst.POS_ADDTO_MIDDLE, rideUp);

/** Where a projectile hits an actor. */
export function aimAt(actor: Player, { posType, rideUp }: { posType: number; rideUp: number }): Point {
  return shifted(pointOn(actor, posType, rideUp), actor.centerOffsetPx, actor.centerOffsetPy);
}
