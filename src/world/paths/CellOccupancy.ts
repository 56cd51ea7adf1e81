import { anyOf } from '#core/objects/anyOf';
import { DirectUtil } from '#core/objects/DirectUtil';
import { MathUtil, type Point } from '#core/objects/MathUtil';
import { GameData } from '#data/GameData';
import type { Cell } from '#data/map/Cell';
import type { CellGuest } from '#data/map/CellGuest';
import { Grid } from '#data/map/Grid';
import { LiveThingType } from '#data/roles/LiveThingType';
import type { LiveThingVO } from '#data/roles/LiveThingVO';
import { ahead, along, guestsOn, isFree, isWalkable, nearest, rectangle, ring, square } from './cellWalks';
import { TileUtil } from './TileUtil';

/** Left, down, right and up. */
const MAIN_DIRECTIONS = [6, 4, 2, 0];
/** How many cells high a body may stand over its feet. */
const TALLEST = 9;
const HUNT_RADIUS = 20;
const FOLLOW_DISTANCE = 3;

const isMonster = (guest: CellGuest) => guest.mType === LiveThingType.MONTYPE && !!guest.liveVO;
const isAlive = (guest: CellGuest) => (guest.liveVO?.hp ?? 0) > 0;

function into<T>(out: T[], more: readonly T[]): T[] {
  out.push(...more);
  return out;
}

/** The free cells whose distance suits the radius, or else a smaller one; at last the centre itself. */
function freeAround(centre: Cell, radius: number, suits: (distance: number, radius: number) => boolean): Cell[] {
  for (let r = radius; r > 0; r--) {
    const cells = square(centre.x, centre.y, r).filter(isFree);
    const suited = cells.filter(({ x, y }) => suits(TileUtil.tileSqrtDistance(x, y, centre.x, centre.y), r));
    if (suited.length) return suited;
  }
  return [centre];
}

/** All eight, clockwise from any of them. */
function shuffledDirections(): number[] {
  const first = Math.floor(Math.random() * DirectUtil.DIR_NUMBER);
  return DirectUtil.DIR_STR.map((_, step) => (first + step) % DirectUtil.DIR_NUMBER);
}

/** Who stands and what lies on the cells of the main map, and where there is room. */
export class CellOccupancy {
  get grid(): Grid {
    return Grid.instance;
  }

  /** Only the living take a cell. */
  addPlayer(col: number, row: number, actor: CellGuest): Cell | undefined {
    if (!isAlive(actor)) return undefined;
    const cell = this.grid.getNode(col, row);
    if (!cell.players.includes(actor)) cell.players.push(actor);
    return cell;
  }

  /** Takes the actor off a cell, or else one with its key. True means that there was none. */
  removePlayer(col: number, row: number, actor: CellGuest | null | undefined): boolean {
    if (!actor) return true;
    const players = this.getPlayers(col, row);
    let index = players.indexOf(actor);
    if (index < 0) index = players.map(other => other.mParam).lastIndexOf(actor.mParam);
    if (index >= 0) players.splice(index, 1);
    return index < 0;
  }

  removeAllPlayer(actors: Iterable<CellGuest>): void {
    for (const actor of actors) if (actor.liveVO) this.removePlayer(actor.liveVO.mX, actor.liveVO.mY, actor);
  }

  getPlayers(col: number, row: number): CellGuest[] {
    return this.grid.getNode(col, row).players;
  }

  getFirstPlayer(col: number, row: number): CellGuest | undefined {
    return this.getPlayers(col, row)[0];
  }

  /** Whether another living player stands there. */
  checkHasPlayer(col: number, row: number): boolean {
    return this.getPlayers(col, row).some(
      guest => guest.mType === LiveThingType.PLAYERTYPE && isAlive(guest) && guest.mParam !== GameData.roleUUID,
    );
  }

  hasClassObj(col: number, row: number, kind: abstract new (...args: never[]) => object): boolean {
    return this.getPlayers(col, row).some(guest => guest instanceof kind);
  }

  setDropId(col: number, row: number, id: string): void {
    this.grid.getNode(col, row).dropId = id;
  }

  getDropId(col: number, row: number): string {
    return this.grid.getNode(col, row).dropId;
  }

  /** Walkable, and nobody is on it. */
  getNodeWalkable(col: number, row: number): boolean {
    return this.grid.getNode(col, row).canOver;
  }

  setDynamicObstacle(col: number, row: number): void {
    this.grid.setDynamicObstacle(this.grid.getNode(col, row));
  }

  clearDynamicObstacle(col: number, row: number): void {
    this.clearDynamicObstacleNode(this.grid.getNode(col, row));
  }

  clearDynamicObstacleNode(cell: Cell): void {
    this.grid.clearDynamicObstacle(cell);
  }

  clearAllDynamicObstacle(): void {
    this.grid.clearAllDynamicObstacle();
  }

  /** The walkable cells of a ring. */
  getOutLine({ x, y }: Point, radius = 1): Cell[] {
    return ring(x, y, radius).filter(isWalkable);
  }

  getObstacleOutLine(col: number, row: number, out: Cell[] = [], radius = 1): Cell[] {
    return into(
      out,
      ring(col, row, radius).filter(cell => !cell.walkable),
    );
  }

  /** The blocked ones of the four neighbours. What is outside the map is blocked. */
  getObstacle4main(col: number, row: number, out: Cell[] = []): Cell[] {
    const places = MAIN_DIRECTIONS.map(dir => ahead({ x: col, y: row }, dir));
    return into(
      out,
      places.map(({ x, y }) => this.grid.getNode(x, y)).filter(cell => !cell.walkable),
    );
  }

  /** A cell, then its walkable neighbours. */
  getNineGrid(cell: Cell): Cell[] {
    return [cell, ...square(cell.x, cell.y, 1).filter(other => other !== cell && other.walkable)];
  }

  getRectEmptyNodes(col: number, row: number, radius: number, out: Cell[] = []): Cell[] {
    return into(out, square(col, row, radius).filter(isWalkable));
  }

  /** Any free cell of a square. */
  getTeamNearstNode(col: number, row: number, radius: number): Cell | undefined {
    return radius > 0 ? anyOf(square(col, row, radius).filter(isFree)) : undefined;
  }

  getCanOverOutCircle(cell: Cell, radius = 1): Cell[] {
    return freeAround(cell, radius, (distance, r) => distance === r);
  }

  getCanOverOutRange(cell: Cell, radius = 1): Cell[] {
    return freeAround(cell, radius, (distance, r) => distance >= r);
  }

  /** How far one gets over free cells. */
  nextMaxCanOverNode(col: number, row: number, dir: number, steps: number): Cell | undefined {
    return along({ x: col, y: row }, dir, Math.max(steps, 0), isFree).at(-1);
  }

  /** Where some steps in any direction but one lead, if that is near enough to a target. */
  getCanOverNode(cell: Cell, skipDir: number, steps: number, target: Point, maxDist: number): Cell | undefined {
    const dirs = shuffledDirections().filter(dir => dir !== skipDir);
    return this.#stepAside(cell, dirs, steps, target, maxDist);
  }

  /** The same, straight on if possible and never back. */
  getCanOverNode2(cell: Cell, dir: number, steps: number, target: Point, maxDist: number): Cell | undefined {
    const others = shuffledDirections().filter(other => other % 4 !== dir % 4);
    return this.#stepAside(cell, [dir, ...others], steps, target, maxDist);
  }

  /** The records of those in a rectangle. On blocked cells only the given actor counts. */
  getRectanglePlayers(col: number, row: number, width: number, height: number, actor?: CellGuest): LiveThingVO[] {
    return rectangle(col, row, width, height)
      .flatMap(cell => cell.players.filter(guest => cell.walkable || guest === actor))
      .flatMap(guest => guest.liveVO ?? []);
  }

  /** Whose body may cover a cell. */
  getMouseOverLives(col: number, row: number, out: CellGuest[] = []): CellGuest[] {
    return into(out, guestsOn(rectangle(col - 1, row, 3, TALLEST)));
  }

  getTileAroundDrops(col: number, row: number): string[] {
    return square(col, row, 1).flatMap(cell => cell.dropId || []);
  }

  hasMonsterOutLine(col: number, row: number, radius = 1): boolean {
    return this.#monstersAround(col, row, radius) > 0;
  }

  hasMutiMonsterOutLine(col: number, row: number, radius = 1): boolean {
    return this.#monstersAround(col, row, radius) > 1;
  }

  /** Of the monsters round a cell, the nearest to a target. */
  getNearestMonsterInArae(col: number, row: number, targetCol: number, targetRow: number): CellGuest | undefined {
    const monsters = guestsOn(square(col, row, HUNT_RADIUS).reverse()).filter(isMonster);
    const places = monsters.map(monster => ({ x: monster.tilex, y: monster.tiley, monster }));
    return nearest(places, { x: targetCol, y: targetRow })?.monster;
  }

  /** The place behind a cell, as the own role faces. */
  getRolePosPoint(col: number, row: number): Point {
    return ahead({ x: col, y: row }, GameData.roleVO.dir, -1);
  }

  /** Where followers can stand: at most one cell in each direction of their formation. */
  getPetPathArray(
    col: number,
    row: number,
    radius: number,
    dir: number,
    out: Cell[],
    standType: number,
    taken?: readonly number[],
  ): Cell[] {
    const behind = this.getRolePosPoint(col, row);
    const wanted = new Set(DirectUtil.standTypeAngle(dir, [], standType, taken));
    const { mX, mY } = GameData.roleVO;
    const stands = square(behind.x, behind.y, radius)
      .filter(({ x, y }) => Math.abs(x - behind.x) !== 1 && Math.abs(y - behind.y) !== 1 && (x !== mX || y !== mY))
      .filter(cell => MathUtil.getDistance(cell, behind) >= FOLLOW_DISTANCE)
      .filter(cell => wanted.delete(DirectUtil.getDirection(behind, cell)));
    return into(out, stands);
  }

  #stepAside(from: Cell, dirs: readonly number[], steps: number, target: Point, maxDist: number): Cell | undefined {
    if (steps <= 0) return from;
    return dirs
      .map(dir => this.nextMaxCanOverNode(from.x, from.y, dir, steps))
      .find(end => end && TileUtil.tileDistance(end.x, end.y, target.x, target.y) <= maxDist);
  }

  #monstersAround(col: number, row: number, radius: number): number {
    return guestsOn(square(col, row, radius).filter(({ x, y }) => x !== col || y !== row)).filter(isMonster).length;
  }
}
